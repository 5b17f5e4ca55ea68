import { BackHandlers } from './back_handlers';

test('calls the newest Back handler first, and stops at the first handler that returns true', () => {
  const handlers = new BackHandlers();
  const called: string[] = [];
  const add = (name: string, isHandled: boolean) =>
    handlers.add(() => {
      called.push(name);
      return isHandled;
    });
  add('app', false);
  const removePage = add('page', true);
  add('sheet', false);

  expect(handlers.goBack()).toBe(true);
  expect(called).toEqual(['sheet', 'page']);

  removePage();
  expect(handlers.goBack()).toBe(false);
  expect(called).toEqual(['sheet', 'page', 'sheet', 'app']);
});
