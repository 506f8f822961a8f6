import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';

interface Army {
  /** Name for generals of the occupation; undefined if the tables do not know it. */
  calling?: string;
  /** The two kinds of soldiers whom they lead, in their colours. */
  soldiers: string;
}

/** Soldiers of generals with an occupation. */
export function armyOf(occupationType: number): Army {
  const { soldier, types } = StaticData.instance;
  const occupation = types.getOccupation(occupationType);
  if (!occupation?.name) {
    return { soldiers: getText('childskillitem.soldier0') };
  }
  const { name: calling, soldierId1, soldierId2 } = occupation;
  const nameOf = (id: number) => {
    const name = soldier.getSoldierById(id)?.name ?? '';
    return `<color=${soldier.getSoldierColorStr(id)}>${name}</c>`;
  };
  const hasBoth = soldierId1 !== 0 && soldierId2 !== 0;
  return { calling, soldiers: hasBoth ? `${nameOf(soldierId1)}、${nameOf(soldierId2)}` : '' };
}
