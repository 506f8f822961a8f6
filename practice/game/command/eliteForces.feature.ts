import { COUNTRY_TYPE, SOLDIER_LEVEL } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import {
  eliteForceSkill,
  eliteForceSoldier,
  Protocol_S2C_ExtraEliteForceSoldierList,
} from '@/network/protocol/ProtocolCommand';
import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { EliteForceJson, type EliteForceRow } from '@/static_data/EliteForceJson';
import { EliteForceLvUpJson } from '@/static_data/EliteForceLvUpJson';
import { feature } from '../feature';
import { soldierOf } from '../general/troops';
import { tellPower } from '../power';
import { table } from '../table';

const forces = Object.values(table(EliteForceJson).json);
const { lvMap: levels } = table(EliteForceLvUpJson);
/** How far a veteran has trained his forces, and the skills of each. */
const VETERAN = { level: 12, skills: [3, 2, 0] };
const NEWCOMER = { level: 1, skills: [0, 0, 0] };

/** The elite forces of the player's country, and the generals who command them. */
export default feature((player, { on, send }) => {
  const find = (id: number) => player.generals.find((general) => general.id === id);
  /** Those without a country have joined a veteran as well. */
  const isOwn = ({ campId, openLv }: EliteForceRow) =>
    openLv <= player.level &&
    (campId === player.info.country_id || (player.isVeteran && campId === COUNTRY_TYPE.QUN));
  const commanderOf = ({ ident }: EliteForceRow) =>
    player.generals.find(({ military_id }) => military_id === ident);

  on(Protocol.C_2_S_GENERAL_EXTRA_ELITE_FORCE_POS_LIST, () =>
    send(Protocol.S_2_C_GENERAL_EXTRA_ELITE_FORCE_POS_LIST, { posList: [] }),
  );
  on(Protocol.C_2_S_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST, () => {
    const trained = player.isVeteran ? VETERAN : NEWCOMER;
    send(Protocol.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST, {
      ...new Protocol_S2C_ExtraEliteForceSoldierList(),
      canUnclokPos: 1,
      allUnclokPos: 1,
      soldierList: forces.filter(isOwn).map((force) => {
        return entryOf(force, trained, commanderOf(force)?.id ?? 0);
      }),
    });
  });

  on(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL, ({ soldier_id, general_id }) => {
    const force = forces.find(({ ident }) => ident === soldier_id);
    const general = find(general_id);
    if (!force || !general || !isOwn(force) || !suits(force, general)) return;
    const before = commanderOf(force);
    if (before) before.military_id = 0;
    general.military_id = soldier_id;
    tellPower(player, send);
    const answer = { soldier_id, general_id };
    send(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL, answer);
  });
  on(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN, ({ general_id }) => {
    const general = find(general_id);
    if (!general?.military_id) return;
    general.military_id = 0;
    tellPower(player, send);
    send(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN, { general_id });
  });
});

/** A general commands those who fight like his own soldiers, once both kinds of them are at the top. */
function suits({ connectSoldier }: EliteForceRow, general: GeneralInfo): boolean {
  const own = [general.soldier_id_1, general.soldier_id_2].map(soldierOf);
  const arm = soldierOf(connectSoldier)?.type;
  return (
    own.every((row) => row !== null && row.level >= SOLDIER_LEVEL.LVL_MAX) &&
    own.some((row) => row?.type === arm)
  );
}

function entryOf(
  force: EliteForceRow,
  { level, skills }: typeof VETERAN,
  general_id: number,
): eliteForceSoldier {
  const rates = levels.get(force.ident)?.get(level) ?? force;
  return Object.assign(new eliteForceSoldier(), {
    soldier_id: force.ident,
    general_id,
    level,
    attack_atk: rates.strengthAtkRate,
    attack_atk_def: rates.strengthDefRate,
    leader_atk: rates.leaderAtkRate,
    leader_atk_def: rates.leaderDefRate,
    policy_atk: rates.intellectAtkRate,
    policy_atk_def: rates.intellectDefRate,
    skill_list: skills.map((level, pos) => Object.assign(new eliteForceSkill(), { pos, level })),
  });
}
