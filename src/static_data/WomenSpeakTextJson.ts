import { BaseStaticDataJson } from './BaseStaticDataJson';

/**
 * The short speeches of confidants. An id is made of digits: the temperament, then either
 * the rank of favour and one of three variants, or 1 for a favourite gift and 2 for another.
 */
export class WomenSpeakTextJson extends BaseStaticDataJson<{ ident: number; content: string }> {
  static readonly FILE_NAME = 'WomenSpeakText';
  protected readonly topKey = 'SimpleText';
}
