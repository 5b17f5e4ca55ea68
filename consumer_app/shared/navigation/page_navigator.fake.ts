import type { PageNavigator } from './page_navigator';

interface Opened {
  readonly method: 'push' | 'replace' | 'resetTo' | 'show';
  readonly name: string;
  readonly props?: object;
}

/** Records which pages were opened, for tests without views. */
class FakeNavigator {
  opened: Opened[] = [];

  push = async (route: { name: string }, props: object) => this.record('push', route.name, props);
  replace = (route: { name: string }, props: object) => this.record('replace', route.name, props);
  replacePage = (_: object, route: { name: string }, props: object) =>
    this.record('replace', route.name, props);
  resetTo = (route: { name: string }, props: object) => this.record('resetTo', route.name, props);
  show = async (name: string) => this.record('show', name);
  firstPage = () => undefined;
  topPage = () => undefined;
  popToFirst = () => {};
  pop = () => false;

  reset(): void {
    this.opened = [];
  }

  private record(method: Opened['method'], name: string, props?: object): undefined {
    this.opened.push({ method, name, props });
  }
}

export const rootNavigator = new FakeNavigator() as FakeNavigator & PageNavigator;
