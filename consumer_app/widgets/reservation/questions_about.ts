import { CaseSvoType } from '../../model/product/case';
import type { Product } from '../../model/product/product';
import { ProductType } from '../../model/product/product_type';
import { strings } from '../../services/string_service';
import { braskoQuestions, clubQuestions, wineQuestions } from '../../strings/uk/stelvo_questions';
import { fill } from '../../shared/fill';
import type { Question } from '../subscription_signup/faqs';

/** Returns the questions that customers often ask before they reserve this product. */
export function questionsAbout(product: Product, caseSvoType: CaseSvoType): Question[] {
  const isCase = product.productTypeEnum === ProductType.Case;
  const isBrasko = caseSvoType === CaseSvoType.TwelveBottleBrasko;
  const questions = isBrasko ? braskoQuestions : isCase ? clubQuestions : wineQuestions;
  const values = {
    email: strings.support.email,
    subscriptionPrice: product.formattedStelvoPrice,
  };
  return questions.map(({ question, answer }) => ({ question, answer: fill(answer, values) }));
}
