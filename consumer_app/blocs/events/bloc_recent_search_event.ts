import { BlocEvent } from '../bloc_event_state_base';

export class RecentSearchEventGet extends BlocEvent {
  protected readonly _kind = 'get';
}

export class RecentSearchEventAdd extends BlocEvent {
  protected readonly _kind = 'add';

  constructor(readonly text: string) {
    super();
  }
}

export class RecentSearchEventDelete extends BlocEvent {
  protected readonly _kind = 'delete';

  constructor(readonly text: string) {
    super();
  }
}

export class RecentSearchEventClear extends BlocEvent {
  protected readonly _kind = 'clear';
}

export type RecentSearchEvent =
  | RecentSearchEventGet
  | RecentSearchEventAdd
  | RecentSearchEventDelete
  | RecentSearchEventClear;
