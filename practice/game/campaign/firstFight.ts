import { FORMATE_RES } from '@/core/enum/FormationEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Army } from '../../battle/Army';
import { armyOf, ownUnitOf } from '../../battle/armies';
import type { PracticeLink } from '../../link/PracticeLink';
import { makeGeneral } from '../general/generals';
import type { Player } from '../Player';
import { placesOf } from '../places';

/** First fight of a new lord, in which a hero of his country helps him and then joins him. */

const FIRST = { chapter: 1, npcId: 71 };
const HEROES: Partial<Record<COUNTRY_TYPE, number>> = {
  [COUNTRY_TYPE.SHU]: 203,
  [COUNTRY_TYPE.WEI]: 223,
  [COUNTRY_TYPE.WU]: 243,
};

/** Hero who joins a fight. */
export interface Hero {
  readonly id: number;
  /** Place in the player's formation. */
  readonly place: number;
}

/** Army of the player against an enemy, with the hero who helps. */
export function musterAgainst(player: Player, chapter: number, npcId: number) {
  const army = armyOf(player);
  const hero = heroAgainst(player, chapter, npcId);
  if (!hero || army.units.length === 0) return { army };
  const unit = ownUnitOf(player, makeGeneral(hero.id, 1), hero.place);
  const others = army.units.filter(({ pos }) => pos !== hero.place);
  const reinforced: Army = { ...army, units: [...others, unit] };
  return { army: reinforced, hero };
}

function heroAgainst(player: Player, chapter: number, npcId: number): Hero | undefined {
  const { info, generals, beaten, formations, defaultFormation } = player;
  const isFirst = chapter === FIRST.chapter && npcId === FIRST.npcId;
  const id = HEROES[info.country_id as COUNTRY_TYPE];
  if (!isFirst || !id || beaten.get(chapter)?.has(npcId)) return;
  const { level = 1, generals: members } = formations.get(defaultFormation) ?? {};
  const places = placesOf(defaultFormation, level);
  // In a full formation the hero replaces the last general.
  const place = places.find((one) => !members?.has(one)) ?? places[places.length - 1];
  return generals.some((general) => general.id === id) ? undefined : { id, place };
}

/** Adds the hero to the player's generals, at his place in the formation. */
export function enlist(player: Player, send: PracticeLink['send'], { id, place }: Hero): void {
  const formation_id = player.defaultFormation;
  const members = player.formations.get(formation_id)?.generals;
  const effect_genaral_id = members?.get(place) ?? 0;
  player.generals.push(makeGeneral(id, 1));
  members?.set(place, id);
  send(Protocol.S_2_C_ADD_GENARAL_CRUITED, { genaralId: id });
  send(Protocol.S_2_C_CRUITEGENERAL_RES, { res: ServerRetEnum.SUCCESS, general_id: id });
  send(Protocol.S_2_C_FORMATION_GENARAL_CHANGE_RES, {
    formation_id,
    genaral_id: id,
    change_res: FORMATE_RES.UP_SUCC,
    formation_pos: place,
    effect_genaral_id,
    effect_formation_pos: 0,
  });
}
