// An operation's records and converters are members of its descriptor.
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
