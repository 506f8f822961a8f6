/*
 * Lets a player collect elite forces, train them, raise their skills and put generals in command.
 * The forces are kept in a map on the player, while the military_id of a general records which
 * force he commands. Where something has a price, the checks come first, then the payment, then
 * the change; a refused request is answered with the full list. Forces of the player's own country
 * join without a request, so find adds them before it looks one up. Waiting and training end by
 * the clock, inside EliteForce, when level or state is read.
 */
import { TRAIN_STATUS_TYPE } from '@/core/enum/CommandEnum';
import { COUNTRY_TYPE, REWARD_GOODS_TYPE as Kind, SOLDIER_LEVEL } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_ExtraEliteForceSoldierList } from '@/network/protocol/ProtocolCommand';
import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import {
  booksForTraining,
  MATERIAL_COST_IDENT,
  MATERIAL_SPEED_IDENT,
  MAX_LEVEL_UP_LVL,
  priceOfForce,
  RESET_TIME,
  SKILL_MAX_LVLS,
} from '@/rules/eliteForces';
import { EliteForceJson, type EliteForceRow } from '@/static_data/EliteForceJson';
import { EliteForceSkillJson } from '@/static_data/EliteForceSkillJson';
import { feature } from '../feature';
import { soldierOf } from '../general/troops';
import { tellPower } from '../power';
import { table } from '../table';
import { endOf, now, secondsUntil } from '../time';
import { EliteForce } from './EliteForce';

const { UNLOCK, NONE } = TRAIN_STATUS_TYPE;
const rows = Object.values(table(EliteForceJson).json);
const { skillMap: skills } = table(EliteForceSkillJson);

/** Places for forces of other countries. */
const QUARTERS = 2;
const books = (num: number) => ({ costType: Kind.MATERIAL, value: MATERIAL_COST_IDENT, num });

/** Elite forces: joining, training, skills and generals. */
export default feature((player, { on, send, pay, gain }) => {
  const { eliteForces: forces } = player;
  // End of the pause between resets, shared by all forces of the player; 0 until the first reset.
  let nextReset = 0;

  const isForeign = ({ campId }: EliteForceRow) => campId !== player.info.country_id;
  const foreign = () => [...forces.values()].filter(({ row }) => isForeign(row));
  // With true it counts the forces of QUN, with false those of the other foreign countries.
  const countOf = (isNeutral: boolean) =>
    foreign().filter(({ row }) => (row.campId === COUNTRY_TYPE.QUN) === isNeutral).length;
  const commanderOf = (id: number) =>
    player.generals.find(({ military_id }) => military_id === id)?.id ?? 0;

  /** Adds the forces of the player's country when his level suffices. */
  const gather = () => {
    for (const row of rows) {
      // A force that is already there is left alone, or its level and skills would start again.
      if (!isForeign(row) && row.openLv <= player.level && !forces.has(row.ident)) {
        forces.set(row.ident, new EliteForce(row));
      }
    }
  };
  const find = (id: number) => {
    gather();
    return forces.get(id);
  };
  const furnish = () => {
    const [first, second] = [...forces.values()];
    first?.reset(6);
    if (first) {
      first.skills = [3, 2, 0];
      const commander = player.generals.findLast((general) => suits(first.row, general));
      if (commander) commander.military_id = first.row.ident;
    }
    // The order matters, since reset clears the state that train sets. The training time is then
    // that of level 3.
    second?.reset(3);
    second?.train();
    const guest = rows.find(({ campId }) => campId === COUNTRY_TYPE.QUN);
    if (guest) forces.set(guest.ident, EliteForce.won(guest));
  };
  // Comes before furnish, which takes the first two forces out of the filled map.
  gather();
  if (player.isVeteran) furnish();

  on(Protocol.C_2_S_GENERAL_EXTRA_ELITE_FORCE_POS_LIST, () =>
    send(Protocol.S_2_C_GENERAL_EXTRA_ELITE_FORCE_POS_LIST, { posList: [] }),
  );
  /** Sends the forces, also as the answer to a refused request. */
  const tell = () => {
    gather();
    send(Protocol.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST, {
      ...new Protocol_S2C_ExtraEliteForceSoldierList(),
      allUnclokPos: QUARTERS,
      canUnclokPos: QUARTERS - foreign().length,
      enmeyCountryNum: countOf(false),
      neutralCountryNum: countOf(true),
      military_reset_cd: nextReset && now() + secondsUntil(nextReset),
      soldierList: [...forces.values()].map((force) => force.tell(commanderOf(force.row.ident))),
    });
  };
  on(Protocol.C_2_S_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST, tell);

  on(Protocol.C_2_S_GENERAL_EXTRA_UNLOCK_ENEMY_COUNTRY, ({ soldier_id }) => {
    const row = rows.find(({ ident }) => ident === soldier_id);
    if (!row || !isForeign(row) || forces.has(soldier_id) || foreign().length >= QUARTERS)
      return tell();
    // The count is taken before the new force joins, so the price depends on how many of its kind
    // the player already has.
    const price = priceOfForce(row.campId, countOf(row.campId === COUNTRY_TYPE.QUN));
    if (!pay({ costType: Kind.GOLD, value: price.gold }, books(price.books))) return tell();
    forces.set(soldier_id, EliteForce.won(row));
    send(Protocol.S_2_C_GENERAL_EXTRA_UNLOCK_ENEMY_COUNTRY, { soldier_id, cd_time: 0 });
  });

  on(Protocol.C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION, ({ soldier_id }) => {
    const force = find(soldier_id);
    // A missing force gives undefined here and is refused too. Reading the state settles a
    // training that has run out, so the next one can start at once.
    if (force?.state !== NONE || force.level >= MAX_LEVEL_UP_LVL) return tell();
    const price = force.next?.Reward[0]?.num ?? 0;
    const { campId } = force.row;
    if (!pay(books(booksForTraining(price, campId, player.info.country_id)))) return tell();
    force.train();
    send(Protocol.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION, { soldier_id, cd_time: 0 });
  });

  // Spends speed cards on a force; isNew chooses between the wait of a new force and a training.
  // After a refusal the list has already been sent, so the callers just stop.
  const hurry = (soldier_id: number, num: number, isNew: boolean): EliteForce | undefined => {
    const force = find(soldier_id);
    const isBusy = force && force.state !== NONE && (force.state === UNLOCK) === isNew;
    // A negative number would move the end further away, so it is refused before the payment.
    if (!isBusy || num <= 0 || !pay({ ...books(num), value: MATERIAL_SPEED_IDENT })) {
      tell();
      return;
    }
    force.hurry(num);
    return force;
  };
  on(Protocol.C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION_CD, ({ soldier_id, num }) => {
    const force = hurry(soldier_id, num, false);
    if (!force) return;
    // Reading the level also completes a training whose time the cards have used up, so a force of
    // level 3 may be reported with 4.
    const answer = { soldier_id, level: force.level };
    send(Protocol.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION_CD, answer);
  });
  on(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_UNLOCK_CD, ({ soldier_id, num }) => {
    if (!hurry(soldier_id, num, true)) return;
    send(Protocol.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION_UNLOCK_CD, { soldier_id });
  });

  on(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_SKILL_LEVELUP, ({ soldier_id, pos }) => {
    const force = find(soldier_id);
    if (!force || !(pos in SKILL_MAX_LVLS) || force.skills[pos] >= SKILL_MAX_LVLS[pos])
      return tell();
    // Skill levels start at 0, so a skill at 2 needs the row of level 3. The needLevel of that row
    // is compared with the level of the force, not of the skill.
    const step = skills.get(pos)?.get(force.skills[pos] + 1);
    if (!step || force.level < step.needLevel || !pay(...step.Reward)) return tell();
    const skill_level = ++force.skills[pos];
    tellPower(player, send);
    const answer = { soldier_id, pos, skill_level };
    send(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_SKILL_LEVELUP, answer);
  });

  on(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_RESET, ({ soldier_id }) => {
    const force = find(soldier_id);
    if (!force || force.level <= 1 || secondsUntil(nextReset) > 0) return tell();
    // Has to come before reset, after which no books would be counted. A training under way is
    // included: a force on its way from level 3 to 4 counts the rows 1, 2 and 3. The refund goes
    // through the same country rule as the price.
    const back = booksForTraining(force.books, force.row.campId, player.info.country_id);
    const items = [{ id: MATERIAL_COST_IDENT, num: back }];
    // Breaks off a training under way, but leaves the skills as they are.
    force.reset();
    nextReset = endOf(RESET_TIME);
    send(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_MATERIAL_RESET, { soldier_id, items });
    gain(books(back));
    const cd_time = now() + secondsUntil(nextReset);
    send(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_RESET_LEVEL_UP, { soldier_id, cd_time });
    tellPower(player, send);
  });

  on(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL, ({ soldier_id, general_id }) => {
    const force = find(soldier_id);
    const general = player.generals.find(({ id }) => id === general_id);
    if (!force || force.state === UNLOCK || !general || !suits(force.row, general)) return tell();
    // A force has one commander, so the former one steps down. This has to precede the assignment
    // below: if he is the chosen general himself, the other order would take the command from him
    // again. A command of his over another force is overwritten.
    const before = player.generals.find(({ military_id }) => military_id === soldier_id);
    if (before) before.military_id = 0;
    general.military_id = soldier_id;
    tellPower(player, send);
    const answer = { soldier_id, general_id };
    send(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL, answer);
  });
  on(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN, ({ general_id }) => {
    const general = player.generals.find(({ id }) => id === general_id);
    if (!general?.military_id) return tell();
    general.military_id = 0;
    tellPower(player, send);
    send(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN, { general_id });
  });
});

/**
 * Whether a general can command a force: it fights like his soldiers, and both kinds of them have
 * the highest level.
 */
function suits({ connectSoldier }: EliteForceRow, general: GeneralInfo): boolean {
  // One matching kind is enough: a general with soldiers of types 2 and 3 suits a force of type 3.
  // A soldier id that gives null rules the general out.
  const own = [general.soldier_id_1, general.soldier_id_2].map(soldierOf);
  const arm = soldierOf(connectSoldier)?.type;
  return (
    own.every((row) => row !== null && row.level >= SOLDIER_LEVEL.LVL_MAX) &&
    own.some((row) => row?.type === arm)
  );
}
