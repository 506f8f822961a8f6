import type { JsonFile } from '@/static_data/StaticDataInfo';
import { readTable, rowsOf } from '../tables';

interface TableClass<Table> {
  readonly FILE_NAME: string;
  new (file: JsonFile): Table;
}

/** Table of the client by its class. Classes that depend on screens cannot be used here. */
export function table<Table>(clazz: TableClass<Table>): Table {
  return new clazz(readTable(clazz.FILE_NAME));
}

/** Value of a row in the types table, such as a price or a limit. */
export function typeValue(section: 'GoldPay' | 'MaxLimit' | 'CDGold', ident: number): number {
  return rowsOf<{ value: number }>('Types', `${section}.0.Type`)[ident]?.value ?? 0;
}
