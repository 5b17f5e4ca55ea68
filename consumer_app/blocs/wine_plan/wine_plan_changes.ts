import type { WinePlanModel } from '../../model/wine_plan/wine_plan_model';
import { withShortTimeout, silent } from '../../services/http/back_end_call';
import { readModifyWrite } from '../../services/http/read_modify_write';
import { defaultProcessingTime } from '../../services/http/changes';
import type { ChangeOptions, ChangeOutcome } from '../../services/http/changes';
import { pendingChanges } from '../../services/pending_changes';
import { SubscriptionService } from '../../services/subscription_service';
import { WinePlanService } from '../../services/wine_plan_service';
import { pollUntil, timeLeftOf } from '../../shared/poll_until';
import type { Caller } from '../bloc_event_state_base';
import { renewSubscriptions } from '../subscription/renew_subscriptions';
import { reportStaleCase } from '../subscription/report_stale_case';
import { SubscriptionBloc } from '../subscription_bloc';
import {
  WinePlanEventEdit,
  WinePlanEventSkip,
  WinePlanEventSwapBottle,
} from '../events/bloc_wine_plan_event';
import type { WinePlanEventCancel } from '../events/bloc_wine_plan_event';
import type { WinePlanState } from '../states/bloc_wine_plan_state';
import { formWith, hasChoices } from './chosen_options';

export type WinePlanChange =
  | WinePlanEventSwapBottle
  | WinePlanEventEdit
  | WinePlanEventSkip
  | WinePlanEventCancel;

interface WinePlanRequest {
  readonly idempotencyKey: string;
  readonly savingState: Partial<WinePlanState>;
  readonly send: (changeOptions: ChangeOptions) => Promise<ChangeOutcome>;
  /** Checks whether the change was applied, for example after a lost response. */
  readonly isApplied: () => Promise<boolean | undefined>;
  readonly doneState: () => Partial<WinePlanState>;
}

/** Returns the request for a change of the wine plan, with the states to publish before and after it. */
export function requestOf(
  event: WinePlanChange,
  model: WinePlanModel,
  caller: Caller,
): WinePlanRequest {
  if (event instanceof WinePlanEventSwapBottle) return swap(event, model, caller);
  if (event instanceof WinePlanEventEdit) return edit(event, caller);
  return event instanceof WinePlanEventSkip ? skip(event, caller) : cancel(caller);
}

/**
 * Sends a change only if the case that the customer sees is still the next one. If not, shows an error and updates the
 * loaded plan.
 */
const changeCase = (
  shownId: number | undefined,
  model: WinePlanModel,
  caller: Caller,
  send: () => Promise<ChangeOutcome>,
) =>
  readModifyWrite(
    (options) => SubscriptionService.instance().fetchWinePlanModel(caller, options),
    async (latest) => {
      if (latest.nextBatch?.id === shownId) return send();
      Object.assign(model, latest);
      // Also reload the subscriptions: the whole plan may have been cancelled on the website.
      renewSubscriptions(caller.event);
      return reportStaleCase(latest.nextBatch?.formattedBatchDate, caller);
    },
  );

const fetchModel = (caller: Caller) =>
  SubscriptionService.instance().fetchWinePlanModel(caller, silent);

/**
 * Updates the plan that the page shows, and the plan in `SubscriptionBloc`. These are two objects if one of them was
 * reloaded.
 */
function updateModel(model: WinePlanModel, values: Partial<WinePlanModel>): void {
  Object.assign(model, values);
  SubscriptionBloc.instance().updateWinePlan(values);
}

function swap(
  event: WinePlanEventSwapBottle,
  model: WinePlanModel,
  caller: Caller,
): WinePlanRequest {
  const { newProductId, oldProductId } = event;
  const service = WinePlanService.instance();
  const shownId = model.nextBatch?.id;
  const wines = { assortmentId: model.batchAssortment?.id, newProductId, oldProductId };
  return {
    idempotencyKey: `swap ${shownId} ${oldProductId} ${newProductId}`,
    savingState: { isPostingSwapBottle: true, swap: event },
    send: (changeOptions) =>
      changeCase(shownId, model, caller, () => service.swap(wines, caller, changeOptions)),
    async isApplied() {
      const latestWines = (await service.fetchCase(caller, silent))?.mobileProducts;
      const ids = latestWines?.map(({ id }) => id);
      // Check that the old wine was removed, too. The new wine alone proves nothing: a swap on the website can have
      // added it.
      return ids && ids.includes(newProductId) && !ids.includes(oldProductId);
    },
    doneState: () => ({ swapped: true }),
  };
}

/** Changes some of the plan's options. The request must contain all options, so the current ones are loaded first. */
function edit({ choices, winePlanModel }: WinePlanEventEdit, caller: Caller): WinePlanRequest {
  let optionForm: WinePlanModel['optionForm'];
  return {
    idempotencyKey: `edit ${JSON.stringify(choices)}`,
    savingState: { isPostingEditWinePlan: true },
    send: (changeOptions) =>
      readModifyWrite(
        (options) => SubscriptionService.instance().fetchWinePlanModel(caller, options),
        (latest) => {
          optionForm = formWith(latest.optionForm, choices);
          return WinePlanService.instance().edit(optionForm, caller, changeOptions);
        },
      ),
    async isApplied() {
      const latest = await fetchModel(caller);
      const isEdited = latest && hasChoices(latest.optionForm, choices);
      if (isEdited) optionForm = latest.optionForm;
      return isEdited;
    },
    doneState() {
      if (optionForm) updateModel(winePlanModel, { optionForm });
      return { edited: true, needsReload: !optionForm };
    },
  };
}

function skip({ winePlanModel: model }: WinePlanEventSkip, caller: Caller): WinePlanRequest {
  const shownBatch = model.nextBatch;
  let latestBatch: typeof shownBatch;
  const onSkipped = (nextBatch: typeof shownBatch) => {
    latestBatch = nextBatch;
  };
  const isApplied = async () => {
    const latest = await fetchModel(caller);
    latestBatch = latest?.nextBatch;
    return latest && latestBatch?.id !== shownBatch?.id;
  };
  /**
   * True if an earlier attempt to skip the same case was applied, even one from before a restart of the app. Polls,
   * since the back end can take a while to apply a skip.
   */
  const wasAppliedBefore = async () => {
    const previous = await pendingChanges.find('planSkip');
    if (!previous || previous.before !== shownBatch?.id) return false;
    const timeLeft = timeLeftOf(defaultProcessingTime, previous.sentAt ?? 0);
    return pollUntil(timeLeft, async () => (await withShortTimeout(isApplied())) || undefined);
  };
  return {
    idempotencyKey: `skip ${shownBatch?.id}`,
    savingState: { isPostingWinePlanSkip: true },
    async send(changeOptions) {
      if (await wasAppliedBefore()) return 'done';
      return changeCase(shownBatch?.id, model, caller, async () => {
        await pendingChanges.store('planSkip', shownBatch?.id);
        const outcome = await WinePlanService.instance().skip(caller, onSkipped, changeOptions);
        if (outcome !== 'lost') void pendingChanges.forget('planSkip', caller);
        return outcome;
      });
    },
    isApplied,
    doneState() {
      const { batchAssortment } = model;
      // The last date for changes must be that of the new next case, not of the skipped one.
      if (latestBatch && batchAssortment) batchAssortment.caseCutOffDate = latestBatch.cutOffDate;
      if (latestBatch)
        updateModel(model, { nextBatch: latestBatch, ...(batchAssortment && { batchAssortment }) });
      return { skipped: true, needsReload: !latestBatch };
    },
  };
}

const cancel = (caller: Caller): WinePlanRequest => ({
  idempotencyKey: 'cancel',
  savingState: { isPostingWinePlanCancel: true },
  send: (changeOptions) => WinePlanService.instance().cancel(caller, changeOptions),
  async isApplied() {
    const latest = await fetchModel(caller);
    return latest && !latest.container;
  },
  doneState() {
    SubscriptionBloc.instance().updateWinePlan(undefined);
    return { cancelled: true, needsReload: true };
  },
});
