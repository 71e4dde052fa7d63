// Records and converters of an operation are reached through its descriptor.
export {
  Attachment,
  Location,
  Referral,
  Regex,
  SubmitReferral,
  SubmitReferralAttachmentDomain,
  UploadAttachment,
} from './referral';
export * from './referral-enumerations';
