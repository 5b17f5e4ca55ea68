import { useEffect, useRef, useState } from 'react';
import type { ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScrollViewInstance } from 'react-native';
import { SubscriptionEventCancel } from '../../../blocs/events/bloc_subscription_change_event';
import { CancellationReason } from '../../../model/subscription/cancellation_reason';
import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import type { ChangeOutcome } from '../../../services/http/changes';
import { selectTab } from '../../../services/links/open_page';
import { darkGrey } from '../../../shared/app_colors';
import { useHorizontalPagePadding } from '../../../shared/use_horizontal_page_padding';
import { cancelTexts } from '../../../strings/uk/subscription_panel_texts';
import { TitledSheet } from '../../sheet/titled_sheet';
import { moveFocus } from '../../sheet/move_focus';
import { SheetScrollView } from '../../sheet/sheet_body';
import { showVariableModalBottomSheet } from '../../sheet/variable_height_modal';
import { TickPoints } from '../../subscription_signup/points';
import { ButtonType } from '../../ui_library/buttons/button_enums';
import { ButtonPair } from '../../ui_library/buttons/button_pair';
import { CustomButton } from '../../ui_library/buttons/custom_button';
import { CustomDropdownButton } from '../../ui_library/fields/custom_dropdown_button';
import { AppText } from '../../ui_library/text/app_text';
import { InlineLink } from '../../ui_library/text/inline_link';
import { Refusal } from '../panels/choice_field';
import { fillFirstName, useFirstName } from '../panels/named_texts';
import { useSubscriptionChange } from '../use_subscription_change';

const { cancel, reason, sheet: texts } = cancelTexts;

/**
 * Opens a sheet to cancel a subscription. The sheet first suggests what to change instead. If the customer still wants
 * to cancel, it asks for one of the back end's reasons, if any, and then cancels.
 */
export const cancelSubscription = (winesResponse: SubscriptionWinesResponse) =>
  showVariableModalBottomSheet((close) => (
    <CancelSubscription winesResponse={winesResponse} close={() => close()} />
  ));

function CancelSubscription({
  winesResponse: { cancellationReasons, customerSubscription },
  close,
}: {
  winesResponse: SubscriptionWinesResponse;
  close: () => void;
}) {
  const { change, ...progress } = useSubscriptionChange();
  return (
    <CancelSubscriptionSheet
      progress={progress}
      subscriptionType="stelvo"
      reasons={cancellationReasons}
      cancel={(reasonId) => change(new SubscriptionEventCancel(customerSubscription!, reasonId))}
      close={close}
    />
  );
}

interface CancelSheetProps {
  progress: {
    readonly isSaving: boolean;
    readonly outcome: ChangeOutcome | undefined;
    readonly refusal?: string | undefined;
  };
  /** Identifies the kind of subscription in analytics. */
  subscriptionType: string;
  reasons?: readonly CancellationReason[] | undefined;
  cancel: (reasonId: number | undefined) => void;
  close: () => void;
}

/** Cancels either a subscription or a wine plan, the older kind of subscription. */
export const CancelSubscriptionSheet = (props: CancelSheetProps) =>
  props.progress.outcome === 'done' ? <DidCancel {...props} /> : <CancelConfirm {...props} />;

function CancelConfirm({ cancel: onCancel, close, progress, reasons = [] }: CancelSheetProps) {
  const paddingHorizontal = useHorizontalPagePadding();
  const firstName = useFirstName();
  const [showsReasons, setShowsReasons] = useState(false);
  const [reasonId, setReasonId] = useState<number>();
  const hasReasons = reasons.length > 0;
  const scrollView = useRef<ScrollViewInstance>(null);
  const reasonField = useRef<ComponentRef<typeof View>>(null);
  const { isSaving, refusal } = progress;
  // Move the focus to the list of reasons when it appears. The tapped button would lose the focus, because it is now
  // disabled until the customer chooses a reason.
  useEffect(() => {
    if (showsReasons) moveFocus(reasonField.current);
  }, [showsReasons]);
  return (
    <SheetScrollView
      ref={scrollView}
      // Scroll to the reasons, which appear below the visible part of the sheet.
      onContentSizeChange={() => showsReasons && scrollView.current?.scrollToEnd()}
      contentContainerStyle={[styles.sheet, { paddingHorizontal }]}
    >
      <AppText role="displaySmall" isHeading>
        {fillFirstName(firstName, texts.heading)}
      </AppText>
      <AppText>{texts.lead}</AppText>
      <TickPoints points={texts.points.map((text) => ({ text }))} />
      <AppText>{texts.text}</AppText>
      {showsReasons && (
        <View ref={reasonField}>
          <CustomDropdownButton
            label={reason}
            items={CancellationReason.menuItems(reasons)}
            value={reasonId}
            onChanged={setReasonId}
          />
        </View>
      )}
      <Refusal>{refusal}</Refusal>
      <ButtonPair
        buttons={[
          {
            label: cancel,
            type: ButtonType.secondary,
            color: darkGrey,
            eventName: 'cancel_subscription',
            isBusy: isSaving,
            disabled: showsReasons && reasonId === undefined,
            onPressed: () =>
              hasReasons && !showsReasons ? setShowsReasons(true) : onCancel(reasonId),
          },
          {
            label: texts.adjust,
            type: ButtonType.primary,
            eventName: 'abort_cancel',
            onPressed: close,
          },
        ]}
      />
    </SheetScrollView>
  );
}

function DidCancel({ close, subscriptionType }: CancelSheetProps) {
  const firstName = useFirstName();
  const [before, link = '', after] = texts.search.split(/[{}]/);
  const search = () => {
    close();
    selectTab('/explore');
  };
  return (
    <TitledSheet title={fillFirstName(firstName, texts.done)}>
      <AppText>{texts.sorry}</AppText>
      <AppText>
        {before}
        <InlineLink words={link} onPress={search} />
        {after}
      </AppText>
      <CustomButton
        type={ButtonType.primary}
        eventName="dismiss_cancel_confirmation"
        eventProperties={() => ({ subscription_type: subscriptionType })}
        onPressed={close}
      >
        {texts.thanks}
      </CustomButton>
    </TitledSheet>
  );
}

const styles = StyleSheet.create({ sheet: { gap: 16, paddingBottom: 24 } });
