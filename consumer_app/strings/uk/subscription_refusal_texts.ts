/** Why a subscription cannot be changed that way. */
export const subscriptionRefusalTexts = {
  address: "Local laws mean you can't ship this subscription to that address.",
  settings: "Local laws mean you can't choose this for your delivery address.",
};
