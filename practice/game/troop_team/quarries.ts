import { BattleFailedEnum, BattleResultEnum } from '@/core/enum/BattleEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { MapObjectRow } from '@/static_data/InstanceMap';
import { armyOf } from '../../battle/armies';
import { Battle } from '../../battle/Battle';
import { type Enemy, findEnemy, mapOf } from '../campaign/chapters';
import { fightsLeft } from '../campaign/enemyFights';
import type { Player } from '../Player';

const { NUMS_OVER, NOT_ENOUGH_SOLDIER } = BattleFailedEnum;

/** Campaign enemy who is too strong for a single lord. */
export interface Quarry {
  readonly chapter: number;
  readonly npcId: number;
  readonly enemy: Enemy;
  readonly rules: NonNullable<MapObjectRow['Legion']>[number];
}

const quarries = new Map<string, Quarry | undefined>();

/** Enemy with this id; repeated calls return the same object. */
export function findQuarry(chapter: number, npcId: number): Quarry | undefined {
  const key = `${chapter} ${npcId}`;
  if (!quarries.has(key)) {
    const enemy = findEnemy(chapter, npcId);
    const [rules] = enemy?.npc.Legion ?? [];
    quarries.set(key, enemy && rules && { chapter, npcId, enemy, rules });
  }
  return quarries.get(key);
}

/** Enemies that a player has reached and can fight today. */
export const quarriesOf = (player: Player): Quarry[] =>
  player.info.counterpart_loc
    .flatMap((chapter) => {
      const npcs = Object.values(mapOf(chapter)?.data.Object ?? {});
      return npcs.flatMap(({ ident, Legion }) => (Legion && findQuarry(chapter, ident)) || []);
    })
    .filter((quarry) => isReached(player, quarry) && isLeft(player, quarry));

export const isLeft = (player: Player, { chapter, enemy }: Quarry): boolean =>
  fightsLeft(player, chapter, enemy) > 0;

/** Whether a player has reached an enemy. */
export function isReached({ beaten, info }: Player, { chapter, enemy }: Quarry): boolean {
  const { premiseObjectId } = enemy.npc;
  const isOpen = !premiseObjectId || beaten.get(chapter)?.has(premiseObjectId);
  return Boolean(isOpen) && info.counterpart_loc.includes(chapter);
}

export const isBeaten = ({ beaten }: Player, { chapter, npcId }: Quarry): boolean =>
  beaten.get(chapter)?.has(npcId) ?? false;

/** Reason why a player cannot fight; null if he can. The first victory costs no military order. */
export function obstacleOf(player: Player, quarry: Quarry): BattleFailedEnum | null {
  const hasOrder = player.goods.get(Kind.ORDERS) > 0 || !isBeaten(player, quarry);
  if (!isReached(player, quarry) || !isLeft(player, quarry) || !hasOrder) return NUMS_OVER;
  return armyOf(player).units.length > 0 ? null : NOT_ENOUGH_SOLDIER;
}

const hunters = new WeakMap<readonly Player[], Map<Quarry, readonly Player[]>>();

/**
 * The lords in the order in which they come to mind for the hunt: first those who can stand up to his own troop alone,
 * the humblest of them before the mighty, then the others, the strongest first.
 */
export function huntersOf(quarry: Quarry, lords: readonly Player[]): readonly Player[] {
  const known = hunters.get(lords) ?? new Map<Quarry, readonly Player[]>();
  hunters.set(lords, known);
  const found = known.get(quarry) ?? orderHunters(quarry, lords);
  known.set(quarry, found);
  return found;
}

function orderHunters({ enemy }: Quarry, lords: readonly Player[]): Player[] {
  const rising = [...lords].sort((one, other) => one.level - other.level);
  const able = new Set(
    rising.filter((lord, seed) => {
      return new Battle(armyOf(lord), enemy.army, seed).result === BattleResultEnum.WIN;
    }),
  );
  return [...able, ...rising.filter((lord) => !able.has(lord)).reverse()];
}
