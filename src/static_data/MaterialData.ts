import type { TextContent } from './BaseStaticDataJson';
import { SimpleJsonData } from './SimpleJsonData';
import { toInt } from './toInt';

export interface MaterialRow {
  ident: number;
  name: string;
  icon: string;
  /** The reward kind under which the warehouse lists the material. */
  type: number;
  Content?: TextContent[];
}

/** Material of the warehouse. */
export class MaterialData extends SimpleJsonData<MaterialRow> {
  declare type: number;

  protected override _parse(): void {
    this._parseKey('ident');
    this._parseKey('name');
    this._parseKey('icon');
    this.type = toInt(this._json.type);
    this.desc = this._json.Content?.[0]?.content ?? '';
  }
}
