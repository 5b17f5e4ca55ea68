import { RatingPromptService } from '../../services/rating_prompt_service';
import { strings } from '../../services/string_service';
import { orderConfTexts as texts } from '../../strings/uk/order_conf_texts';
import { showAlertDialog } from '../ui_library/messages/alert_dialog';

const { shared } = strings;

/**
 * Prompts for a rating in the app store. If the customer chooses "later" or closes the dialog, prompts again after some
 * weeks at the earliest. After any other answer, never prompts again.
 */
export async function offerToRate(): Promise<void> {
  const service = RatingPromptService.instance();
  if (!(await service.mayOpen())) return;
  const choice = await showAlertDialog<'open' | 'never'>({
    title: texts.rateTitle,
    content: texts.rateText,
    buttons: [
      { label: texts.noThanks, result: 'never' },
      { label: texts.later },
      { label: shared.rate, result: 'open' },
    ],
  });
  await service[choice ?? 'later']();
}
