import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface GeneralCardRow {
  ident: number;
  /** The `COUNTRY_TYPE` that the card is offered to, 0 for every one. */
  countryId: number;
  generalId: number;
  /** The equipment that the card gives instead of a general, 0 for none. */
  eqId: number;
  /** The tower souls that it costs. */
  needSoul: number;
  /** The tower floor that must be passed first. */
  preLayerId: number;
}

/** Offers of the trials tower for its souls. */
export class GeneralCard extends BaseStaticDataJson<GeneralCardRow> {
  static readonly FILE_NAME = 'GeneralCardCfg';
  protected readonly topKey = 'GeneralCard';
}
