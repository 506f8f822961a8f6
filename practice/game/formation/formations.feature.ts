/*
 * Keeps the player's formations in step with the drill ground and the army, and answers requests
 * to show, choose and rearrange them. practise creates or raises the formations at the start and
 * after a deed; when the level has changed or there are more generals, free places are filled and
 * the client is told. The handlers for placing and removing check a request fully before they
 * change the shared maps from place to general id.
 */
import { FORMATE_RES } from '@/core/enum/FormationEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import type { Formation } from '../Player';
import { placesOf } from '../places';
import { tellPower } from '../power';
import { fillPlaces } from './fillPlaces';
import { practise } from './practise';

/** Place of a removed general. */
const NOWHERE = -1;

/** Formations of the player, all at the level of the drill ground. */
export default feature((player, { on, send }) => {
  const { formations, generals } = player;
  let level = practise(player);
  const tell = () =>
    send(Protocol.S_2_C_ALL_FORMATION_INFOS, {
      default_id: player.defaultFormation,
      formations: [...formations].map(([formation_id, formation]) => ({
        formation_id,
        open_loc_info: 0,
        lvl: formation.level,
        formationInfos: [...formation.generals].map(([index, general_id]) => ({
          index,
          general_id,
        })),
      })),
    });

  on(Protocol.C_2_S_FORMATION_INFO, tell);
  let size = generals.length;
  player.deeds.onAdd(() => {
    // practise changes the formations as well as returning their level, so this comparison also
    // brings them up to date; the call below finds the level already set and just reads it.
    const hasGrown = practise(player) !== level;
    if (!hasGrown && generals.length <= size) return;
    level = practise(player);
    size = generals.length;
    fillPlaces(player);
    tell();
    tellPower(player, send);
  });

  on(Protocol.C_2_S_SET_DEFAULTFORMATION, ({ formation_id }) => {
    const isKnown = formations.has(formation_id);
    if (isKnown) player.defaultFormation = formation_id;
    const res = isKnown ? ServerRetEnum.SUCCESS : ServerRetEnum.FAILED;
    send(Protocol.S_2_C_SET_DEFAULTFORMATION_RES, { res, formation_id });
  });

  const isOwn = (general: number) => generals.some(({ id }) => id === general);
  /** Sends the result; `effect` says what happened to a second general. */
  const answer = (
    request: { formation_id: number; genaral_battle_id: number },
    change_res: FORMATE_RES,
    formation_pos: number,
    effect = { effect_genaral_id: 0, effect_formation_pos: 0 },
  ) =>
    send(Protocol.S_2_C_FORMATION_GENARAL_CHANGE_RES, {
      formation_id: request.formation_id,
      genaral_id: request.genaral_battle_id,
      change_res,
      formation_pos,
      ...effect,
    });

  on(Protocol.C_2_S_FORMATION_GENARAL_BATTLE, (request) => {
    const { formation_id, genaral_battle_id: general, formation_pos: place } = request;
    const formation = formations.get(formation_id);
    const isOpen = formation && placesOf(formation_id, formation.level).includes(place);
    if (!isOpen || !isOwn(general)) {
      answer(request, FORMATE_RES.UP_FAIL, place);
      return;
    }
    // The general at the place moves to the one that becomes free.
    const other = formation.generals.get(place) ?? 0;
    // Read before the deletion below. 0 means a newcomer, in which case the general he displaces
    // leaves the formation. If 27 moves from place 2 to place 5, held by 65, then 65 goes to 2 and
    // 27 to 5.
    const old = placeOf(formation, general);
    formation.generals.delete(old);
    if (other && old) formation.generals.set(old, other);
    formation.generals.set(place, general);
    answer(request, FORMATE_RES.UP_SUCC, place, {
      effect_genaral_id: other,
      effect_formation_pos: old,
    });
  });

  on(Protocol.C_2_S_FORMATION_REMOVEGENARAL, (request) => {
    const { formation_id, genaral_battle_id: general, replace_genaral_id: heir } = request;
    const formation = formations.get(formation_id);
    const place = formation ? placeOf(formation, general) : 0;
    // The default formation may not be emptied, though its last general may be replaced by an
    // heir; an heir of 0 means no replacement.
    const isLast = formation_id === player.defaultFormation && formation?.generals.size === 1;
    // An heir must be owned and not yet stand in this formation, or he would hold two places.
    const isWrongHeir = heir && (!isOwn(heir) || (formation && placeOf(formation, heir)));
    if (!formation || !place || (isLast && !heir) || isWrongHeir) {
      answer(request, FORMATE_RES.DOWN_FAIL, place);
      return;
    }
    formation.generals.delete(place);
    if (heir) formation.generals.set(place, heir);
    answer(request, FORMATE_RES.DOWN_SUCC, NOWHERE, {
      effect_genaral_id: heir,
      effect_formation_pos: place,
    });
  });
});

/** Place of a general; 0 if he is not in the formation. */
function placeOf({ generals }: Formation, id: number): number {
  // The map runs from place to id, so finding a place takes a search through its entries.
  return [...generals].find(([, general]) => general === id)?.[0] ?? 0;
}
