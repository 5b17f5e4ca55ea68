import type { Picture } from '.';

const picture = (source: Picture['source']): Picture => ({ source, width: 70, height: 70 });

/** Pictures of the ways to contact the shop's wine advisors. */
export const contactPictures = {
  email: picture(require('./contact_us/email_us.png')),
  phone: picture(require('./contact_us/call_us.png')),
  message: picture(require('./contact_us/message_us.png')),
};
