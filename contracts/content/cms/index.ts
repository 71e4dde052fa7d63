// The family `Cms`, for those who write content. Rules and validation groups are imported from their own files.
export * as Dto from './dto';
export * as Model from './model';
