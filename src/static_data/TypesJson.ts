import type { Group, KeyedRows } from './BaseStaticDataJson';
import { StaticDataInfo } from './StaticDataInfo';

/** The plain view of the "Types" file: the rows of one section by its name. */
export class TypesJson<Row = unknown> extends StaticDataInfo<
  Record<string, Group<'Type', KeyedRows<Row>> | undefined>
> {
  static readonly FILE_NAME = 'Types';

  getItemByKey(key: string): KeyedRows<Row> | undefined {
    return this._data[key]?.[0].Type;
  }
}
