import type { MediaFile } from '../../services/uploads/media_file';
import { BlocEvent } from '../bloc_event_state_base';

export class CustomerDetailsEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
}

/** The values that the customer has entered. Missing values stay as they are. */
export interface CustomerDetailsForm {
  readonly title?: string;
  readonly firstName?: string;
  readonly lastName?: string;
  readonly newEmailAddress?: string;
  readonly birthday?: string;
  readonly contactNumber?: string;
  readonly contactMobile?: string;
}

export class CustomerDetailsEventUpdate extends BlocEvent {
  protected readonly _kind = 'update';

  constructor(readonly form: CustomerDetailsForm) {
    super();
  }
}

export class CustomerDetailsEventUpdateProfilePicture extends BlocEvent {
  protected readonly _kind = 'updateProfilePicture';

  constructor(readonly photo: MediaFile) {
    super();
  }
}

export type CustomerDetailsEvent =
  | CustomerDetailsEventFetch
  | CustomerDetailsEventUpdate
  | CustomerDetailsEventUpdateProfilePicture;
