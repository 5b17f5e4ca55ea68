import { useRef, useState } from 'react';
import {
  WinePlanEventCancel,
  WinePlanEventEdit,
  WinePlanEventSkip,
} from '../../../blocs/events/bloc_wine_plan_event';
import type { WinePlanChoices } from '../../../blocs/events/bloc_wine_plan_event';
import { SubscriptionEventFetch } from '../../../blocs/events/bloc_subscription_event';
import { subscriptionBlocProvider } from '../../../blocs/subscription_bloc';
import { WinePlanBloc } from '../../../blocs/wine_plan_bloc';
import { WinePlanStatus } from '../../../model/wine_plan/wine_plan_batch_assortment';
import { WinePlanFrequency } from '../../../model/wine_plan/wine_plan_frequency';
import { changedValues } from '../../../model/subscription/save_rules';
import type { WinePlanModel } from '../../../model/wine_plan/wine_plan_model';
import { WinePlanSize } from '../../../model/wine_plan/wine_plan_size';
import { WinePlanTier } from '../../../model/wine_plan/wine_plan_tier';
import { subscriptionRoutes } from '../../../routes/subscription_routes';
import { darkGrey } from '../../../shared/app_colors';
import { followUp } from '../../../shared/event_origin';
import { useBlocEffect, useBlocState, useOwnedBloc } from '../../../shared/bloc_hooks';
import { rootNavigator } from '../../../shared/navigation/page_navigator';
import { useProvider } from '../../../shared/provider_container';
import { subscriptionPanelTexts } from '../../../strings/uk/subscription_panel_texts';
import {
  subscriptionRowTexts as texts,
  winePlanRowTexts,
} from '../../../strings/uk/subscription_row_texts';
import { sharedSubscriptionTexts } from '../../../strings/uk/shared_subscription_texts';
import { fill, fillCount } from '../../../shared/fill';
import { customerProvider } from '../../../top_level_providers';
import { useDoubleTapGuard } from '../../navigation/double_tap_guard';
import { showVariableModalBottomSheet } from '../../sheet/variable_height_modal';
import { ButtonType } from '../../ui_library/buttons/button_enums';
import { CustomButton } from '../../ui_library/buttons/custom_button';
import { SaveButtonContent } from '../../ui_library/buttons/save_button_content';
import { CustomDropdownButton } from '../../ui_library/fields/custom_dropdown_button';
import { Separator } from '../../ui_library/rows/separator';
import { AppText } from '../../ui_library/text/app_text';
import { SaveChangesButton } from '../panels/save_changes_button';
import { CancelSubscriptionSheet } from '../sheets/cancel_subscription_sheet';
import { ExpandableRow, SecondaryLink } from './expandable_row';

interface PlanProps {
  winePlanModel: WinePlanModel;
}

/** A wine plan: the older kind of subscription, which some customers still have. */
export function ExpandableWinePlan({ winePlanModel }: PlanProps) {
  const subscriptions = useProvider(subscriptionBlocProvider);
  const name = useProvider(customerProvider)?.fullName;
  const bloc = useOwnedBloc(() => new WinePlanBloc(winePlanModel));
  useBlocState(bloc);
  useBlocEffect(
    bloc,
    (state) =>
      state.needsReload && subscriptions.emitEvent(followUp(new SubscriptionEventFetch(), state)),
    { replay: false },
  );
  const { caseSize, frequency, tier } = winePlanModel;
  const summary = [
    caseSize?.size && fillCount(sharedSubscriptionTexts.bottles, caseSize.size),
    frequency?.frequency && frequency.frequencyText,
    tier?.tierText,
  ];
  return (
    <ExpandableRow
      title={name ? fill(winePlanRowTexts.title, { name }) : winePlanRowTexts.titleWithoutName}
      summary={summary.filter(Boolean).join(' | ')}
    >
      <Instructions winePlanModel={winePlanModel} bloc={bloc} />
      <NextCase winePlanModel={winePlanModel} bloc={bloc} />
      <Separator />
      <SecondaryLink text={texts.cancel} onTap={() => cancel(bloc)} />
    </ExpandableRow>
  );
}

interface PartProps extends PlanProps {
  bloc: WinePlanBloc;
}

function Instructions({ bloc, winePlanModel }: PartProps) {
  const { state } = useBlocState(bloc);
  const [chosen, setChosen] = useState<WinePlanChoices>({});
  const sentChoices = useRef<WinePlanChoices>({});
  useBlocEffect(
    bloc,
    ({ edited }) => edited && setChosen((latest) => changedValues(latest, sentChoices.current)),
    { replay: false },
  );
  const choose = (values: WinePlanChoices) => setChosen((latest) => ({ ...latest, ...values }));
  const { caseSize, container, frequency, tier } = winePlanModel;
  const saved = { caseSizeId: caseSize?.id, frequencyId: frequency?.id, tierId: tier?.id };
  const shown = { ...saved, ...chosen };
  const isSaving = state?.isPostingEditWinePlan ?? false;
  const isChanged =
    shown.caseSizeId !== saved.caseSizeId ||
    shown.frequencyId !== saved.frequencyId ||
    shown.tierId !== saved.tierId;
  return (
    <>
      <AppText role="titleSmall">{texts.instructions}</AppText>
      <AppText>{winePlanRowTexts.about}</AppText>
      <CustomDropdownButton
        label={subscriptionPanelTexts.quantity.label}
        items={WinePlanSize.sizeMenuItems(container?.allCaseSizes)}
        value={shown.caseSizeId}
        onChanged={(caseSizeId) => choose({ caseSizeId })}
      />
      <CustomDropdownButton
        label={subscriptionPanelTexts.frequency.label}
        items={WinePlanFrequency.frequencyMenuItems(container?.allFrequencies)}
        value={shown.frequencyId}
        onChanged={(frequencyId) => choose({ frequencyId })}
      />
      <CustomDropdownButton
        label={subscriptionPanelTexts.pricePoint.label}
        items={WinePlanTier.tierMenuItems(container?.allTiers)}
        value={shown.tierId}
        onChanged={(tierId) => choose({ tierId })}
      />
      <SaveChangesButton
        isSaving={isSaving}
        outcome={state?.edited ? 'done' : undefined}
        canSave={isChanged}
        eventName="edit_wine_dravik_subscription"
        eventProperties={() => ({
          case_size: chosen.caseSizeId?.toString(),
          frequency: chosen.frequencyId?.toString(),
          tierId: chosen.tierId?.toString(),
        })}
        onPressed={() => {
          sentChoices.current = chosen;
          bloc.emitEvent(new WinePlanEventEdit(winePlanModel, chosen));
        }}
      />
      <Separator />
    </>
  );
}

function NextCase({ bloc, winePlanModel }: PartProps) {
  const { state } = useBlocState(bloc);
  const status = winePlanModel.batchAssortment?.winePlanStatus;
  const date = winePlanModel.nextBatch?.formattedBatchDate;
  const canSkip = status !== undefined && status !== WinePlanStatus.disabled;
  // Ignore the second tap of a double tap. After the first one, the same button would skip the following case, too.
  useDoubleTapGuard(state?.skipped);
  return (
    <>
      {date !== undefined && (
        <AppText role="headlineMedium">{fill(texts.nextCase, { date })}</AppText>
      )}
      {canSkip && (
        <CustomButton
          type={ButtonType.secondary}
          eventName="skip_wine_plan_case"
          disabled={state?.isPostingWinePlanSkip ?? false}
          onPressed={() => bloc.emitEvent(new WinePlanEventSkip(winePlanModel))}
        >
          <SaveButtonContent
            state={state}
            fetchingTest={({ isPostingWinePlanSkip }) => isPostingWinePlanSkip}
            successTest={({ skipped }) => skipped}
            text={texts.skip}
            successText={texts.saved}
            indicatorColor={darkGrey}
          />
        </CustomButton>
      )}
      {status === WinePlanStatus.pendingFulfilment && (
        <CustomButton
          type={ButtonType.primary}
          eventName="view_wine_plan_case_contents"
          onPressed={() =>
            void rootNavigator.push(subscriptionRoutes.winePlanCase, { winePlanModel })
          }
        >
          {texts.viewCase}
        </CustomButton>
      )}
    </>
  );
}

const cancel = (bloc: WinePlanBloc) =>
  void showVariableModalBottomSheet((close) => (
    <CancelWinePlan bloc={bloc} close={() => close()} />
  ));

function CancelWinePlan({ bloc, close }: { bloc: WinePlanBloc; close: () => void }) {
  const { state } = useBlocState(bloc);
  return (
    <CancelSubscriptionSheet
      progress={{
        isSaving: state?.isPostingWinePlanCancel ?? false,
        outcome: state?.cancelled ? 'done' : undefined,
      }}
      subscriptionType="wine_dravik"
      cancel={() => bloc.emitEvent(new WinePlanEventCancel())}
      close={close}
    />
  );
}
