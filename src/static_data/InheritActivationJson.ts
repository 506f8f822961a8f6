import { BaseStaticDataJson, type KeyedRows } from './BaseStaticDataJson';
import { InheritGeneral } from './InheritGeneral';

interface ActivationRow {
  ident: number;
  ActivationPos: { level: number; pos: number }[];
}

/** The post type of the main generals; every other one is that of counsellors. */
const GENERALS = 1;

/** The levels that open the posts of the appointment stage. */
export class InheritActivationJson extends BaseStaticDataJson<
  ActivationRow,
  { Generals: KeyedRows<ActivationRow>; Counsellors: KeyedRows<ActivationRow> }
> {
  static readonly FILE_NAME = 'InheritActivation';
  protected readonly topKey = 'Generals';

  /** The posts of a type. */
  generalPosConfig(postType: number): InheritGeneral[] {
    const rows = postType === GENERALS ? this._data.Generals : this._data.Counsellors;
    return rows[postType].ActivationPos.map((post) => new InheritGeneral(post));
  }
}
