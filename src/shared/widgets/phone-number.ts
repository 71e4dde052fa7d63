export const PhoneNumUtil = {
  /** Groups the digits of numbers with 8 or 11 characters. A number that contains spaces already stays as it is. */
  formatPhoneNumber(value: string | number): string {
    const text = String(value);
    if (text.length === 8) return `${text.slice(0, 4)} ${text.slice(4)}`;
    return text.length === 11 ? `${text.slice(0, 4)} ${text.slice(4, 7)} ${text.slice(7)}` : text;
  },
};

/** Eight zeros stand for no number. */
export const hasContactNumber = (phoneNumber: string | undefined): phoneNumber is string =>
  Boolean(phoneNumber) && phoneNumber !== '00000000';
