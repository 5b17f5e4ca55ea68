import { OrderPlacedResponse } from '../../model/checkout/order_placed_response';
import { CaseSvoUpsellTemplate } from '../../model/subscription/case_svo_upsell_template';
import { orderRoutes } from '../../routes/order_routes';
import { OrderConfRuleType } from '../../services/order_conf/order_conf_rule';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { DemoButton } from './demo_button';
import { GallerySection } from './gallery_section';

const open = (upsellTemplate: CaseSvoUpsellTemplate) =>
  void rootNavigator.push(orderRoutes.caseSvoUpsell, {
    orderPlacedResponse: new OrderPlacedResponse(),
    offer: {
      type: OrderConfRuleType.CaseSvoUpsell,
      upsellProduct: { upsellTemplate, productIdentifier: 0, productName: 'Mixed Dozen' },
      isForMembers: false,
    },
    eventPath: 'components_page',
  });

/** Gallery section: opens the letters that can offer a subscription to a case club after an order. */
export const OfferPagesSection = () => (
  <GallerySection title="Letters from case clubs">
    {Object.entries(CaseSvoUpsellTemplate).map(([name, template]) => (
      <DemoButton key={name} onPressed={() => open(template)}>
        {name}
      </DemoButton>
    ))}
  </GallerySection>
);
