export { PaginatedFlatList } from './paginated-flat-list';
