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

/** "Kindora <post@kindora.es>" passes like the address alone. */
const IsSender = ruleOf('IsEmail', 'should be a valid email', async (value) => ({
  pass: typeof value === 'string' && isEmailAddress(/^[^<>]*<([^<>]+)>$/.exec(value)?.[1] ?? value),
}));

export class Attachment extends ServiceRequestBodyApiDomain<Attachment> {
  filename?: string;
  content?: string;
  /** Of `content`. */
  encoding?: string;
  /** Where the file is taken from. */
  path?: string;
  /** By which the HTML body refers to it. */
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
