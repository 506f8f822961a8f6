import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface ProductRow {
  ident: number;
  /** The experience of one production, for each step of quality. */
  baseExperience: number;
}

/** The kinds of goods that the workshop makes. */
export class ProductCfgJson extends BaseStaticDataJson<ProductRow> {
  static readonly FILE_NAME = 'Product';
  protected readonly topKey = 'Product';
}
