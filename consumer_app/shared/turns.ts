/** Does one thing after another, in the order in which they were asked for. */
export class Turns {
  private latest: Promise<unknown> = Promise.resolve();

  take<T>(work: () => Promise<T>): Promise<T> {
    const turn = this.latest.then(work);
    this.latest = turn.catch(() => {});
    return turn;
  }
}
