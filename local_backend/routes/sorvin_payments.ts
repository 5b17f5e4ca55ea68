import { ok, refused } from '../server/backend_response.ts';
import { route } from '../server/route.ts';

const notAMember = refused(404, 'Only Sorvins save up for their wine.');

/** Routes for the monthly savings of members. */
export const sorvinPaymentRoutes = [
  route('GET', 'account/sorvin/details', ({ customer: { monthlyPayment } }) =>
    monthlyPayment ? ok(monthlyPayment) : notAMember,
  ),

  ...['account/sorvin/payments', 'account/sorvin/payments/increase'].map((path) =>
    route('POST', path, ({ customer: { monthlyPayment }, query }) => {
      if (!monthlyPayment) return notAMember;
      const paymentAmount = Number(query.get('paymentAmount') ?? monthlyPayment.paymentAmount);
      if (!(paymentAmount > 0 && paymentAmount <= 500)) {
        return refused(400, 'You can save up to £500 a month.');
      }
      // Customers can only choose a day up to the 28th. Some still have a later day: keep it if the request contains no
      // new one.
      const newDay = query.get('collectionDay');
      const collectionDay = Number(newDay ?? monthlyPayment.collectionDay);
      if (newDay !== null && !(collectionDay >= 1 && collectionDay <= 28)) {
        return refused(400, 'Please choose a day from the 1st to the 28th.');
      }
      Object.assign(monthlyPayment, { paymentAmount, collectionDay });
      return ok();
    }),
  ),
];
