import { QELUserAuthLevel } from '@contracts/auth/auth-enumerations';

/** The signed-in state. Only these three instances exist, so levels can be compared by identity. */
export class AuthLevel {
  /** Not signed in. */
  static readonly L0 = new AuthLevel(QELUserAuthLevel.L0);
  /** A known user whose session has timed out. */
  static readonly L1 = new AuthLevel(QELUserAuthLevel.L1);
  /** Fully signed in. */
  static readonly L2 = new AuthLevel(QELUserAuthLevel.L2);

  private constructor(readonly value: QELUserAuthLevel) {}

  /** Takes a level number, or a record that contains one. Anything but exactly 1 or 2 counts as not signed in. */
  static create(given?: number | { readonly authLevel?: unknown }): AuthLevel {
    const value = typeof given === 'object' ? given.authLevel : given;
    return [AuthLevel.L1, AuthLevel.L2].find((level) => level.value === value) ?? AuthLevel.L0;
  }

  isHigherOrEqualTo(other: AuthLevel): boolean {
    return this.value >= other.value;
  }
}

export const HighestAuthLevel = AuthLevel.L2;
