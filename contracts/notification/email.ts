import {
  IsEmail,
  IsNotEmpty,
  IsOptional,
  IsString,
  isEmailAddress,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  toDomain,
  toDto,
  ValidateNested,
} from '../core';
import { ruleOf } from '../core/value-rules';

/** Accepts an e-mail address with a name, such as "Kindora <post@kindora.es>", or the address alone. */
const IsSender = ruleOf('IsEmail', 'should be a valid email', async (value) => ({
  pass: typeof value === 'string' && isEmailAddress(/^[^<>]*<([^<>]+)>$/.exec(value)?.[1] ?? value),
}));

export class Attachment extends ServiceRequestBodyApiDomain<Attachment> {
  filename?: string;
  content?: string;
  encoding?: string;
  /** Path of the file to attach. */
  path?: string;
  /** Content id, by which the HTML body refers to the attachment. */
  cid?: string;
}

export class CreateEmailRequestApiDomain extends ServiceRequestBodyApiDomain<CreateEmailRequestApiDomain> {
  @IsOptional() @IsSender() from?: string;
  @IsNotEmpty() @IsEmail({}, { each: true }) to!: string[];
  @IsOptional() @IsEmail({}, { each: true }) cc?: string[];
  @IsOptional() @IsEmail({}, { each: true }) bcc?: string[];
  @IsString() subject!: string;
  @IsOptional() @IsNotEmpty() text?: string;
  @IsString() html!: string;
  @IsOptional() @ValidateNested() @Type(() => Attachment) attachments?: Attachment[];
}

export class CreateEmailResponseDataApiDomain extends ServiceResponseBodyApiDomain<CreateEmailResponseDataApiDomain> {}

export const transformEmailRequestApiDomainToDto = toDto(CreateEmailRequestApiDomain);
export const transformEmailRequestApiDtoToDomain = toDomain(CreateEmailRequestApiDomain);
export const transformEmailResponseDataApiDomainToDto = toDto(CreateEmailResponseDataApiDomain);
