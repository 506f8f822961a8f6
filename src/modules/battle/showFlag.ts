import { ColorConfig } from '@/core/config/ColorConfig';
import { BattleSideEnum } from '@/core/enum/BattleEnum';
import { QUALITY_TYPE } from '@/core/enum/TypeEnum';
import type { Label, Point, Sprite } from '@/engine';
import type { GeneralRow } from '@/static_data/GeneralJson';
import { showAsyncImage } from '@/utils/asyncPictures';
import { needsRoom } from './ranks';

/** Flag for each quality of generals, with the place of the initial. */
const FLAGS: Partial<Record<QUALITY_TYPE, { flag: number; initial: Point }>> = {
  [QUALITY_TYPE.QUALITY_5]: { flag: 1, initial: { x: 9, y: 37 } },
  [QUALITY_TYPE.QUALITY_6]: { flag: 2, initial: { x: 12, y: 31 } },
};
const PLAIN = { flag: 0, initial: { x: 4, y: 19 } };
const FLAGS_OF_A_SIDE = 3;
/** Distance of the flag behind the army's middle, which keeps the name on it visible. */
const BEHIND = { men: 62, riders: 92 };

/**
 * Shows a general's flag with his initial behind his soldiers; without a general there is none.
 * @param pictures the flags of the left side by their rank, then those of the right
 */
export function showFlag(
  flag: Sprite,
  initial: Label,
  pictures: readonly string[],
  general: GeneralRow | null,
  soldierId: number,
  side: BattleSideEnum,
): void {
  flag.node.active = general !== null;
  if (!general) {
    return;
  }
  const kind = FLAGS[general.qualityType as QUALITY_TYPE] ?? PLAIN;
  const isLeft = side === BattleSideEnum.LEFT;
  const { x, y } = kind.initial;
  const behind = needsRoom(soldierId) ? BEHIND.riders : BEHIND.men;
  flag.node.x = isLeft ? -behind : behind;
  const picture = pictures[isLeft ? kind.flag : kind.flag + FLAGS_OF_A_SIDE];
  showAsyncImage(flag, picture ?? '');
  initial.text = Array.from(general.name)[0] ?? '';
  initial.node.color = ColorConfig.GENERAL_COLOR[general.qualityType - 1] ?? initial.node.color;
  initial.node.setPosition(isLeft ? x : -x, y);
}
