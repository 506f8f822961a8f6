import { type Group, type KeyedRows, rowOf } from './BaseStaticDataJson';
import { StaticDataInfo } from './StaticDataInfo';

/** The names of a city's affairs and, seven ids further on, of what they bring. */
export class RequirementTypeJson extends StaticDataInfo<{
  Rewards: Group<'Type', KeyedRows<{ ident: number; name: string }>>;
}> {
  static readonly FILE_NAME = 'RequirementType';

  getTypeName(typeId: number): string {
    return rowOf(this._data.Rewards[0].Type, typeId)?.name ?? '';
  }
}
