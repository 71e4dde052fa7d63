import { IsString, ServiceRequestBodyApiDomain, ServiceResponseBodyApiDomain, toDomain, toDto } from '../core';

/** The users whose sessions end, by identity number or by id. */
export class SystemLogoutRequestBodyApiDomain extends ServiceRequestBodyApiDomain<SystemLogoutRequestBodyApiDomain> {
  @IsString({ isOptional: true }, { each: true }) jwdxqbs?: string[];
  @IsString({ isOptional: true }, { each: true }) qelUserIds?: string[];
}

export class SystemLogoutResponseApiDomain extends ServiceResponseBodyApiDomain<SystemLogoutResponseApiDomain> {}

export const SystemLogout = {
  method: 'POST',
  route: '/auth-forwarder/api/auth-user/logout/system/v1',
  Domain: { SystemLogoutRequestBodyApiDomain, SystemLogoutResponseApiDomain },
  Transformers: {
    transformSystemLogoutRequestBodyApiDomainToDto: toDto(SystemLogoutRequestBodyApiDomain),
    transformSystemLogoutRequestBodyApiDtoToDomain: toDomain(SystemLogoutRequestBodyApiDomain),
    transformSystemLogoutResponseApiDomainToDto: toDto(SystemLogoutResponseApiDomain),
    transformSystemLogoutResponseApiDtoToDomain: toDomain(SystemLogoutResponseApiDomain),
  },
} as const;
