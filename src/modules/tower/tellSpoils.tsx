/*
 * Turns the reward for a beaten guard into up to three lines of text, which appear one after
 * another, rise, fade and remove themselves from the stairs.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ease, instantiate, type Node, type Point, tween, withCommas } from '@/engine';
import type { TowerNpcReward } from '@/network/protocol/ProtocolTrialsTower';
import { getCostInfo } from '@/static_data/costInfo';
import { INK, Text } from '@/theme';

const RISE = 74;
const LINE = 26;

/** Shows the spoils of a beaten guard, which rise from his place. */
export function tellSpoils(
  stairs: Node,
  place: Point,
  { soul, geste, itemId }: TowerNpcReward,
): void {
  const nameOf = (kind: Kind, id: number) => getCostInfo(kind, id).name;
  // A spoil of 0 yields 0 instead of a text, and the filter drops it: soul 3, geste 4 and itemId 0
  // make two lines, without a gap between them.
  const lines = [
    soul && `${nameOf(Kind.SOULWILL, soul)} +${withCommas(soul)}`,
    geste && `${nameOf(Kind.MILITARY, geste)} +${withCommas(geste)}`,
    itemId && `${nameOf(Kind.EQUIPMENT, itemId)}`,
  ].filter(Boolean);
  for (const [index, text] of lines.entries()) {
    const line = instantiate(
      <Text
        text={`${text}`}
        size={21}
        color={INK.gold}
        outline={4}
        x={place.x}
        y={place.y + 40 - index * LINE}
        opacity={0}
      />,
    );
    stairs.addChild(line, 100);
    // Each line starts 0.12 seconds after the one above it.
    tween(line)
      .delay(index * 0.12)
      .to(0.12, { opacity: 255 })
      .to(1, { y: line.y + RISE }, ease.sineOut)
      .to(0.25, { opacity: 0 })
      .call(() => line.destroy())
      .start();
  }
}
