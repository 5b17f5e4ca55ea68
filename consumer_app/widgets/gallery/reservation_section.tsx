import { Product } from '../../model/product/product';
import { Reserve } from '../reservation/reserve';
import { SvoReserveSelection } from '../reservation/svo_reserve_selection';
import { GallerySection } from './gallery_section';

const path = 'components_page';

const reservable = (record: object) =>
  Product.fromJson({
    name: 'Ditch Digger’s Malbec',
    productFamily: { id: 1, name: 'Ditch Digger’s Malbec' },
    ...record,
  });
const offer = (...quantities: number[]) => ({
  mobileSubscriptionProducts: [
    { numberOfProducts: quantities.map((quantity) => ({ quantity })), productIdentifier: 1 },
  ],
});

const wine = reservable(offer(6, 12, 18));
const reserved = reservable({
  ...offer(6),
  productFamily: { id: 2, name: 'Three Aunts Primitivo' },
  mobileCustomerSubscriptions: [{ quantity: 6 }],
});
const club = reservable({ ...offer(1), productType: 'case' });

/**
 * Gallery section: components that reserve a wine. These example wines don't exist in the back end, so requests about
 * them fail.
 */
export const ReservationSection = () => (
  <GallerySection title="Reserving">
    <Reserve product={wine} path={path} />
    <Reserve product={reserved} path={path} />
    {['1', '4', 'every spring'].map((caseFrequency) => (
      <SvoReserveSelection
        key={caseFrequency}
        product={club}
        caseFrequency={caseFrequency}
        caseQuantity="12"
        path={path}
      />
    ))}
  </GallerySection>
);
