import type { JsonFile, StaticDataInfo } from './StaticDataInfo';
import { TypesJson } from './TypesJson';

export interface TableClass {
  readonly FILE_NAME: string;
  new (file: JsonFile): StaticDataInfo & { init?(): void };
}

/**
 * Every table of `StaticData`, by the name of its accessor.
 *
 * A function, because table classes use the store themselves: while modules load, some of them may
 * not exist yet.
 */
export const tableClasses = () =>
  ({
    types: TypesJson,
  }) satisfies Record<string, TableClass>;

type TableClasses = ReturnType<typeof tableClasses>;

/** The one object of each table. */
export type Tables = { readonly [Name in keyof TableClasses]: InstanceType<TableClasses[Name]> };
