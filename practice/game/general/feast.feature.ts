/*
 * Raises the army level of generals, with food up to a limit and with treasures beyond it. Both
 * requests find the general, check level and price, and share rise for the growth and tell for the
 * answer. Progress towards the next level is kept in the player's feasted map under the general
 * object itself, and a missing entry counts as 0. A feast pays for a whole level or does nothing.
 */
import { FEAST_COST_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { FEAST_TYPE_2_LVL, FEAST_TYPE_3_LVL, unitsOfFood } from '@/rules/feast';
import { ArmiesLevelJson } from '@/static_data/ArmiesLevelJson';
import { SeniorArmiesLevelJson } from '@/static_data/SeniorArmiesLevelJson';
import { feature } from '../feature';
import { tellPower } from '../power';
import { table } from '../table';
import { strengthen, tellGenerals } from './generals';

const levels = table(ArmiesLevelJson);
const { itemsJson: seniorLevels } = table(SeniorArmiesLevelJson);

/**
 * Also decides which feast types exist: a type from the client without an entry here gets no
 * answer.
 */
const FOODS: Readonly<Record<FEAST_COST_TYPE, Kind>> = {
  [FEAST_COST_TYPE.BUN]: Kind.BUN,
  [FEAST_COST_TYPE.MEAT]: Kind.MEAT,
  [FEAST_COST_TYPE.WINE]: Kind.WINE,
  [FEAST_COST_TYPE.SILVER_COINS]: Kind.COIN,
  [FEAST_COST_TYPE.REWARD_ORDER]: Kind.KAOSHANG,
};

/** Army levels of a veteran account's best generals, some of them from feasts with treasures. */
const SENIORS = [0, FEAST_TYPE_2_LVL + 36, FEAST_TYPE_3_LVL, FEAST_TYPE_3_LVL + 20];
/** Progress of the other generals towards the next level. */
const PROGRESS = 0.4;

/** Feasts, which raise a general's army level: with food, later with treasures. */
export default feature((player, { on, send, pay }) => {
  const { generals, goods, isVeteran, feasted: experience } = player;
  // Experience needed to leave the present level, or 0 where the table has no row.
  const neededBy = ({ countrol_level }: GeneralInfo) => levels.json[countrol_level]?.exp ?? 0;
  const find = (id: number) => generals.find((general) => general.id === id);

  if (isVeteran) {
    // Sorts a copy, as sorting in place would change the order of the player's own list. Higher
    // quality comes first, then the higher id.
    const best = [...generals].sort(
      (one, other) => other.quality_type - one.quality_type || other.id - one.id,
    );
    // Needs at least as many generals as SENIORS has entries. Math.max never lowers a level, so
    // the entry 0 leaves the best general as he is.
    SENIORS.forEach((level, index) => {
      const general = best[index];
      general.countrol_level = Math.max(level, general.countrol_level);
      strengthen(general);
      // Set after strengthen, which raises max_soldiers to suit the new army level.
      general.current_soldiers = general.max_soldiers;
    });
    // Runs after the levels above are set, because the need depends on them. With a need of 24,
    // progress is 9, rounded down from 9.6.
    for (const general of generals) {
      experience.set(general, Math.floor(neededBy(general) * PROGRESS));
    }
  }

  const rise = (general: GeneralInfo) => {
    general.countrol_level++;
    // The next level starts from nothing; experience beyond the need isn't carried over.
    experience.delete(general);
    player.deeds.add('feast');
    strengthen(general, player.level);
    tellGenerals(send, general);
    tellPower(player, send);
  };
  /** Sends the state, also after a refusal. */
  const tell = (general: GeneralInfo, style: FEAST_COST_TYPE) =>
    send(Protocol.S_2_C_REWARD_GENERAL, {
      general_id: general.id,
      lvl: general.countrol_level,
      current_exp: experience.get(general) ?? 0,
      style,
      food_num: goods.get(FOODS[style]),
    });

  on(Protocol.C_2_S_LOAD_REWARD_GENERAL_INFO, ({ general_id }) => {
    const general = find(general_id);
    if (!general) return;
    const current_exp = experience.get(general) ?? 0;
    const { countrol_level: lvl } = general;
    send(Protocol.S_2_C_LOAD_REWARD_GENERAL_INFO, { general_id, lvl, current_exp });
  });
  on(Protocol.C_2_S_REWARD_GENERAL, ({ general_id, type }) => {
    const general = find(general_id);
    const costType = FOODS[type as FEAST_COST_TYPE];
    if (!general || !costType) return;
    // Earlier progress lowers the price. From zero, level 1 lacks 24 experience, and at 10 a bun
    // that makes 3 buns.
    const missing = neededBy(general) - (experience.get(general) ?? 0);
    const value = unitsOfFood(type, missing);
    const { countrol_level: level } = general;
    // Food stops working at FEAST_TYPE_2_LVL, and the army may not pass the lord's own level.
    const mayRise = level < FEAST_TYPE_2_LVL && level < player.level;
    if (mayRise && pay({ costType, value })) rise(general);
    tell(general, type);
  });
  on(Protocol.C_2_S_SENIOR_REWARD_GENERAL, ({ general_id, upLevel }) => {
    const general = find(general_id);
    if (!general) return;
    const { countrol_level: level } = general;
    // The row of the level to be reached, not the present one, holds price and required lord
    // level. It stays undefined for armies that still live on food or have no further row.
    const next = level >= FEAST_TYPE_2_LVL ? seniorLevels.get(level + 1) : undefined;
    const mayRise = next && upLevel === 1 && next.levelLimit <= player.level;
    // The whole cost goes into one call, so that the treasures are taken together or not at all.
    if (mayRise && pay(...next.Cost)) rise(general);
    // Treasures have a message of their own.
    tell(general, FEAST_COST_TYPE.SILVER_COINS);
  });
});
