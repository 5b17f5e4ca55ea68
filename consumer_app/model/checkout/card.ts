import { text } from '../../shared/json_model';
import { AbstractCard } from '../abstract_card';

/** A card that can pay for the order. */
export class Card extends AbstractCard.with({ issueNumber: text }) {}
