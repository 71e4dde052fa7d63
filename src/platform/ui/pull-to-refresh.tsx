export { RefreshControl as PullToRefresh, type RefreshControlProps as PullToRefreshProps } from 'react-native';
