const secondsInMonth = 30 * 24 * 60 * 60;

export class DateService {
  private static readonly shared = new DateService();

  static instance(): DateService {
    return this.shared;
  }

  /** Returns how long ago the moment was, such as "44 minutes ago". */
  fuzzyDate(moment: Date): string {
    const seconds = Math.floor((Date.now() - moment.getTime()) / 1000);
    const minutes = Math.floor(seconds / 60);
    const hours = Math.floor(minutes / 60);
    const days = Math.floor(hours / 24);
    const months = Math.floor(seconds / secondsInMonth);
    const years = Math.floor(months / 12);

    if (minutes < 1) return 'a few seconds ago';
    if (minutes < 2) return 'a minute ago';
    if (minutes < 45) return `${minutes} minutes ago`;
    if (minutes < 90) return 'an hour ago';
    if (hours < 24) return `${hours} ${hours < 2 ? 'hour' : 'hours'} ago`;
    if (hours < 48) return 'yesterday';
    if (days < 30) return `${days} days ago`;
    if (years < 1) return months < 2 ? 'one month ago' : `${months} months ago`;
    return years < 2 ? 'one year ago' : `${years} years ago`;
  }
}
