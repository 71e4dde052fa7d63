// Exported as `Cms`, for authors of content. Import validation rules and groups from their own files.
export * as Dto from './dto';
export * as Model from './model';
