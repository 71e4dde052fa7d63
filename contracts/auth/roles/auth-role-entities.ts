import type { ZonedDateTime } from '@js-joda/core';
import {
  ApiRecord,
  IsDateTime,
  IsUUID,
  Matches,
  MustBeString,
  Transform,
  ZonedDateTimeClassTransformer,
} from '../../core';

/** Valid names of applications, roles and scopes. */
export const AuthRoleEntityNameRegex = /^[a-zA-Z][\w-]*[a-zA-Z0-9]$/;

class NamedEntity<Self> extends ApiRecord<Self> {
  @IsUUID() id!: string;
  @Matches(AuthRoleEntityNameRegex) name!: string;
  @MustBeString() description!: string;
  @IsDateTime() @Transform(ZonedDateTimeClassTransformer) createdAt!: ZonedDateTime;
  @IsDateTime() @Transform(ZonedDateTimeClassTransformer) updatedAt!: ZonedDateTime;
}

export class ApplicationData extends NamedEntity<ApplicationData> {}

export class RoleData extends NamedEntity<RoleData> {
  /** The application that defines the role. */
  @IsUUID() appId!: string;
}

export class ScopeData extends NamedEntity<ScopeData> {
  /** The application that defines the scope. */
  @IsUUID() appId!: string;
}

/** The service adds the id and the timestamps. The route contains the application that a role or scope belongs to. */
export class SaveEntityRequest<Self> extends ApiRecord<Self> {
  @Matches(AuthRoleEntityNameRegex) name!: string;
  @MustBeString() description!: string;
}
