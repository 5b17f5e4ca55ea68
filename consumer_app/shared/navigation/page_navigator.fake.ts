import type { PageNavigator } from './page_navigator';

interface Opened {
  readonly how: 'push' | 'replace' | 'resetTo' | 'show';
  readonly name: string;
  readonly props?: object;
}

/** Records which pages were opened, for tests without views. */
class FakeNavigator {
  opened: Opened[] = [];

  push = async (route: { name: string }, props: object) => this.note('push', route.name, props);
  replace = (route: { name: string }, props: object) => this.note('replace', route.name, props);
  replacePage = (_: object, route: { name: string }, props: object) =>
    this.note('replace', route.name, props);
  resetTo = (route: { name: string }, props: object) => this.note('resetTo', route.name, props);
  show = async (name: string) => this.note('show', name);
  firstPage = () => undefined;
  topPage = () => undefined;
  popToFirst = () => {};
  pop = () => false;

  reset(): void {
    this.opened = [];
  }

  private note(how: Opened['how'], name: string, props?: object): undefined {
    this.opened.push({ how, name, props });
  }
}

export const rootNavigator = new FakeNavigator() as FakeNavigator & PageNavigator;
