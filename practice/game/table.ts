import type { JsonFile } from '@/static_data/StaticDataInfo';
import { readTable, rowsOf } from '../tables';

interface TableClass<Table> {
  readonly FILE_NAME: string;
  new (file: JsonFile): Table;
}

/** One of the client's tables by its class. Those that need the screens' side do not run here. */
export function table<Table>(clazz: TableClass<Table>): Table {
  return new clazz(readTable(clazz.FILE_NAME));
}

/** The value of a row of the types table, such as a price or a limit. */
export function typeValue(section: 'GoldPay' | 'MaxLimit' | 'CDGold', ident: number): number {
  return rowsOf<{ value: number }>('Types', `${section}.0.Type`)[ident]?.value ?? 0;
}
