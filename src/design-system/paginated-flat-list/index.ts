export { LongList, type LongListProps } from './long-list';
export { PaginatedFlatList, type PaginatedFlatListProps } from './paginated-flat-list';
