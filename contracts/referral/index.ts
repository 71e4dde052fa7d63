// Records and converters of an operation are reached through its descriptor.
export { Attachment, Referral, SubmitReferral, UploadAttachment } from './referral';
export * from './referral-enumerations';
