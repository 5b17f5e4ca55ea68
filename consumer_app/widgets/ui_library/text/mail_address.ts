/** A line that is too short for the address then ends behind its "@", and not anywhere. */
export const mailAddress = (address: string): string => address.replace('@', '@\u200b');
