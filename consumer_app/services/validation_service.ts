const emailPattern =
  /^(([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*)|(".+"))@((\[[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}\])|(([a-zA-Z\-0-9]+\.)+[a-zA-Z]{2,}))$/;

export class ValidationService {
  private static readonly shared = new ValidationService();

  static instance(): ValidationService {
    return this.shared;
  }

  isEmail(value: string): boolean {
    return emailPattern.test(value);
  }

  /** Ignores spaces. */
  isPhoneNumber(value: string): boolean {
    return /^\+?[0-9]{1,15}$/.test(value.replace(/\s/g, ''));
  }

  isPassword(value: string): boolean {
    return (
      value.length >= 8 &&
      this.hasMinPasswordNumericValues(value) &&
      this.hasMinPasswordSpecialCharacters(value)
    );
  }

  hasMinPasswordNumericValues(value: string): boolean {
    return /[0-9]/.test(value);
  }

  hasMinPasswordSpecialCharacters(value: string): boolean {
    return /[!@#$%^&*(),.?":{}|<>]/.test(value);
  }

  confirmValue(value: string, other: string): boolean {
    return value === other;
  }
}
