/*
 * Keeps the general of a child in step with the child. serve creates the general, or moves him to
 * a new id when the child's generalId has changed, then copies the child's data and calls
 * strengthen; recall does the same for a general rebuilt as a new object. The general is held in
 * player.generals or player.recruits, and child.general must point to that same object, because he
 * is compared by identity. leaveService takes him away again, and tellService sends his current
 * state.
 */
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { GeneralJson } from '@/static_data/GeneralJson';
import type { OccupationRow } from '@/static_data/TypeSections';
import type { PracticeLink } from '../../link/PracticeLink';
import { rowsOf } from '../../tables';
import {
  makeGeneral,
  type Nature,
  removeGeneral,
  soldierAt,
  strengthen,
} from '../general/generals';
import { soldierOf } from '../general/troops';
import { tellRecruits } from '../messages';
import type { Player } from '../Player';
import { tellPower } from '../power';
import { table } from '../table';
import type { Child } from './Child';

const rows = table(GeneralJson);
const occupations = rowsOf<OccupationRow>('Types', 'Occupation.0.Type');

/** Makes a child a general, or updates its existing one. */
export function serve(player: Player, child: Child): void {
  const id = child.generalId;
  const general = child.general ?? makeGeneral(id, 1);
  if (general.id !== id) takePlaceOf(player, general, id);
  updateGeneral(general, child);
  strengthen(general, player.level);
  // Only a new general starts with full troops; an existing one keeps his losses. The maximum is
  // read after strengthen, so that it is the final one.
  if (!child.general) general.current_soldiers = general.max_soldiers;
  child.general = general;
  // A recruit stays out of generals, and takePlaceOf may have added the general already, so both
  // are checked.
  if (!player.recruits.has(id) && !player.generals.includes(general)) player.generals.push(general);
}

/** Links a child to the new record of its rebuilt general. */
export function recall({ children }: Player, former: GeneralInfo, fresh: GeneralInfo): void {
  const child = children.find(({ general }) => general === former);
  if (!child) return;
  child.general = fresh;
  updateGeneral(fresh, child);
  strengthen(fresh);
  fresh.current_soldiers = fresh.max_soldiers;
}

/** Gives a general the child's name, character, skill and soldiers. */
function updateGeneral(general: GeneralInfo, child: Child): void {
  const { life, name } = child;
  const { soldierId1, soldierId2 } = occupations[life.occupation];
  // Read before the assignment overwrites soldier_id_1: the new soldiers keep the level of the old
  // ones, or get 0 if none are found.
  const level = soldierOf(general.soldier_id_1)?.level ?? 0;
  const [first, second] = [soldierId1, soldierId2].map((arm) => soldierAt(level, arm));
  Object.assign(general, {
    name,
    nature: natureOf(child),
    skill_id: life.skill,
    quality_type: life.quality,
    soldier_id_1: first,
    soldier_id_2: second,
  });
  // The soldiers he fights with must be one of his two kinds.
  if (![first, second].includes(general.battle_soldier_id)) general.battle_soldier_id = first;
}

/** Replaces a general with one of another quality, which takes over everything he had. */
function takePlaceOf(player: Player, general: GeneralInfo, id: number): void {
  const { generals, recruits, seated, weapons } = player;
  const former = general.id;
  // Weapon and service are noted before removeGeneral runs, as both are needed after it.
  const weapon = weapons.get(former);
  const isServing = generals.includes(general);
  removeGeneral(player, former, id);
  general.id = id;
  if (isServing) generals.push(general);
  if (recruits.delete(former)) recruits.set(id, general);
  if (seated.delete(former)) seated.set(id, id);
  // The entry under the new id is set first and the old key deleted after it, so the two ids must
  // differ; serve calls this only when they do.
  if (weapon) weapons.set(id, Object.assign(weapon, { general_id: id }));
  weapons.delete(former);
  if (player.mainGeneral === former) player.mainGeneral = id;
}

/**
 * The general's strength and intellect are the child's attack and mentality; the child's soldiers
 * come on top of the base number for its generalId.
 */
function natureOf({ talents, life, generalId, soldiers }: Child): Nature {
  return {
    leader: talents.leader,
    strength: talents.attack,
    intellect: talents.mentality,
    leaderIncrease: talents.leaderIncrease,
    strengthIncrease: talents.attackIncrease,
    intellectIncrease: talents.mentalityIncrease,
    soldierNum: rows.json[generalId].soldierNum + soldiers,
    occupationType: life.occupation,
  };
}

/** Whether a child's general can leave: he is not the last one, and not in use. */
export const isFree = ({ generals, seated }: Player, { general }: Child): boolean =>
  !general || (generals.some((other) => other !== general) && !seated.has(general.id));

/** Sends a child back to school; its general leaves his equipment behind. */
export function leaveService(player: Player, { pos, general }: Child, send: Send): void {
  if (!general) return;
  removeGeneral(player, general.id);
  player.recruits.delete(general.id);
  send(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_REBUILD, { pos, generalId: 0 });
  if (player.mainGeneral === general.id) {
    // Needs another general to be left, which isFree tests: destructuring an empty list would
    // throw.
    const [{ id: general_id }] = player.generals;
    player.mainGeneral = general_id;
    send(Protocol.S_2_C_SET_MAIN_GENERAL, { ret: ServerRetEnum.SUCCESS, general_id });
  }
  tellPower(player, send);
}

export function tellService(player: Player, { general }: Child, send: Send): void {
  if (!general) return;
  if (player.recruits.has(general.id)) tellRecruits(player, send);
  send(Protocol.S_2_C_GENERALINFOS, { res: ServerRetEnum.SUCCESS, data: general });
  if (player.mainGeneral === general.id) {
    send(Protocol.S_2_C_SET_MAIN_GENERAL, { ret: ServerRetEnum.SUCCESS, general_id: general.id });
  }
  tellPower(player, send);
}

type Send = PracticeLink['send'];
