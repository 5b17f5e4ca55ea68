import { photoPicker } from '../platform/photo_picker';
import { saveCustomerDetails, uploadProfilePhoto } from '../services/customer_details';
import { CustomerService } from '../services/customer_service';
import { parseDateText } from '../shared/date_text';
import { reportError } from '../shared/error_reporter';
import { isFromPreviousCustomer } from '../shared/event_origin';
import { BlocEventStateBase } from './bloc_event_state_base';
import {
  CustomerDetailsEventFetch,
  CustomerDetailsEventUpdate,
  CustomerDetailsEventUpdateProfilePicture,
} from './events/bloc_customer_details_event';
import type { CustomerDetailsEvent } from './events/bloc_customer_details_event';
import { CustomerDetailsState } from './states/bloc_customer_details_state';

/** Loads the customer's own details, saves changes to them, and uploads a new photo. */
export class CustomerDetailsBloc extends BlocEventStateBase<
  CustomerDetailsEvent,
  CustomerDetailsState
> {
  protected override readonly outlivesPage = (event: CustomerDetailsEvent) =>
    !(event instanceof CustomerDetailsEventFetch);
  isSaving = false;
  isUploading = false;

  /**
   * `onPhotoSent` is called after an upload, even if the page was closed. Its argument says whether the new photo was
   * saved.
   */
  constructor(private readonly onPhotoSent?: (isUpdated: boolean) => void) {
    super();
  }

  protected async *eventHandler(event: CustomerDetailsEvent): AsyncGenerator<CustomerDetailsState> {
    if (event instanceof CustomerDetailsEventFetch) {
      await this.fetch(event);
      yield new CustomerDetailsState();
    } else if (event instanceof CustomerDetailsEventUpdate) yield* this.update(event);
    else if (event instanceof CustomerDetailsEventUpdateProfilePicture) yield* this.upload(event);
    else event satisfies never;
  }

  protected override failureState(): CustomerDetailsState {
    return new CustomerDetailsState();
  }

  private fetch(event: CustomerDetailsEventFetch): Promise<void> {
    const service = CustomerService.instance();
    const caller = { event, bloc: this };
    return service.renewLocalCustomer(async () => {
      const [defaultState, customer] = await Promise.all([
        service.getCustomerDefaultState(caller),
        service.getCustomer(caller),
      ]);
      if (customer && defaultState) customer.defaultStateCode = defaultState.stateCode;
      return customer;
    });
  }

  private async *update(event: CustomerDetailsEventUpdate): AsyncGenerator<CustomerDetailsState> {
    if (this.isSaving) return;
    this.isSaving = true;
    let detailsUpdated = false;
    try {
      yield new CustomerDetailsState();
      const { birthday, ...values } = event.form;
      const caller = { event, bloc: this };
      const outcome = await saveCustomerDetails(parseDateText(birthday), values, caller);
      detailsUpdated = outcome === 'done';
    } finally {
      this.isSaving = false;
    }
    yield new CustomerDetailsState({ detailsUpdated });
  }

  private async *upload(event: CustomerDetailsEventUpdateProfilePicture) {
    if (this.isUploading) return;
    this.isUploading = true;
    const { photo } = event;
    yield new CustomerDetailsState();
    const isUpdated = await uploadProfilePhoto(photo, { event, bloc: this }).catch(
      (error: unknown) => {
        reportError(error);
        return false;
      },
    );
    this.isUploading = false;
    yield new CustomerDetailsState();
    // After "Cancel" in a password prompt, an open page shows that the photo has not changed. A closed one can't.
    const isReported = isUpdated !== undefined || this.isDisposed;
    if (isReported && !isFromPreviousCustomer(event)) this.onPhotoSent?.(isUpdated ?? false);
    photoPicker.discard(photo);
  }
}
