import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import { ProductType } from '../../../model/product/product_type';
import { subscriptionRoutes } from '../../../routes/subscription_routes';
import { RouteService } from '../../../services/route_service';
import { rootNavigator } from '../../../shared/navigation/page_navigator';
import { subscriptionRowTexts as texts } from '../../../strings/uk/subscription_row_texts';
import { fill } from '../../../shared/fill';
import { ButtonType } from '../../ui_library/buttons/button_enums';
import { CustomButton } from '../../ui_library/buttons/custom_button';
import { Separator } from '../../ui_library/rows/separator';
import { AppText } from '../../ui_library/text/app_text';
import { InlineLink } from '../../ui_library/text/inline_link';
import { openVellaraHub } from '../open_vellara_hub';
import { confirmFutureCases } from '../panels/edit_setting';
import { refreshNextCase } from '../panels/show_panels';
import { cancelSubscription } from '../sheets/cancel_subscription_sheet';
import { changeDeliveryAndPayment } from '../sheets/change_delivery_and_payment';
import { postponeNextCase } from '../sheets/postpone_subscription_sheet';
import { skipNextCase } from '../sheets/skip_subscription_sheet';
import { SecondaryLink } from './expandable_row';

interface ActionProps {
  subscription: CustomerSubscription;
  winesResponse: SubscriptionWinesResponse;
}

/**
 * Shows the date of the next case, with buttons to view, skip or postpone it. Below them, links change the
 * subscription's delivery and payment details, or cancel the subscription.
 */
export function NextCaseActions({ subscription, winesResponse }: ActionProps) {
  const { canPostponeSubscription, canSkipSubscription } = winesResponse;
  const date = winesResponse.formattedNextOrderDueDate;
  const [before, hub = '', after] = texts.hub.split(/[{}]/);
  const eventProperties = () => ({ product: subscription.subscriptionName });
  const skip = () => refreshNextCase(winesResponse, skipNextCase(subscription));
  const updateDetails = async () => {
    if (winesResponse.caseLocked && !(await confirmFutureCases())) return;
    await changeDeliveryAndPayment({ scope: 'subscription', customerSubscription: subscription });
  };
  return (
    <>
      {date !== undefined && (
        <AppText role="headlineMedium">{fill(texts.nextCase, { date })}</AppText>
      )}
      <AppText>{texts.email}</AppText>
      {subscription.isUkVellara && (
        <AppText>
          {before}
          <InlineLink words={hub} onPress={openVellaraHub} />
          {after}
        </AppText>
      )}
      <ViewButton subscription={subscription} winesResponse={winesResponse} />
      {canSkipSubscription && (
        <>
          <Separator />
          <CustomButton
            type={ButtonType.secondary}
            eventName="skip_subscription"
            eventProperties={eventProperties}
            onPressed={() => void skip()}
          >
            {texts.skip}
          </CustomButton>
        </>
      )}
      {canPostponeSubscription && (
        <>
          <Separator />
          <CustomButton
            type={ButtonType.secondary}
            eventName="postpone_subscription"
            eventProperties={eventProperties}
            onPressed={() => void postponeNextCase({ subscription, winesResponse })}
          >
            {texts.postpone}
          </CustomButton>
        </>
      )}
      <SecondaryLink text={texts.updateDetails} onTap={() => void updateDetails()} />
      <SecondaryLink text={texts.cancel} onTap={() => void cancelSubscription(winesResponse)} />
    </>
  );
}

/**
 * A button to view the next case, once its bottles are known and until it is locked. At other times, a button to view
 * the subscribed product, if there is one and the subscription is for several bottles.
 */
function ViewButton({ subscription, winesResponse }: ActionProps) {
  const { id, mobileProduct: product, quantity = 0, subscriptionName } = subscription;
  if (winesResponse.nextCaseReady) {
    return (
      <>
        <Separator />
        <CustomButton
          type={ButtonType.primary}
          eventName="view_subscription_next_case_contents"
          eventProperties={() => ({
            subscription_name: subscriptionName,
            subscription_id: id?.toString(),
          })}
          onPressed={() =>
            void rootNavigator.push(subscriptionRoutes.nextCase, {
              customerSubscription: subscription,
              subscriptionId: subscription.subscriptionId,
            })
          }
        >
          {texts.viewCase}
        </CustomButton>
      </>
    );
  }
  if (!product || quantity <= 1) return null;
  const { name, productTypeEnum, urlString = '' } = product;
  const openProduct = () => {
    const routes = RouteService.instance();
    const path = 'expandable_stelvo';
    if (productTypeEnum === ProductType.Case) routes.routeToCaseDetail(urlString, path);
    else routes.routeToProductDetail(urlString, path, true);
  };
  return (
    <>
      <Separator />
      <CustomButton
        type={ButtonType.primary}
        eventName="view_svo_product"
        eventProperties={() => ({
          subscription_name: subscriptionName,
          product: name,
          product_url: urlString,
        })}
        onPressed={openProduct}
      >
        {texts.viewProduct}
      </CustomButton>
    </>
  );
}
