import { BackHandlers } from './back_handlers';

test('calls the newest Back handler first, and stops at the first handler that returns true', () => {
  const handlers = new BackHandlers();
  const asked: string[] = [];
  const add = (name: string, acts: boolean) =>
    handlers.add(() => {
      asked.push(name);
      return acts;
    });
  add('app', false);
  const removePage = add('page', true);
  add('sheet', false);

  expect(handlers.goBack()).toBe(true);
  expect(asked).toEqual(['sheet', 'page']);

  removePage();
  expect(handlers.goBack()).toBe(false);
  expect(asked).toEqual(['sheet', 'page', 'sheet', 'app']);
});
