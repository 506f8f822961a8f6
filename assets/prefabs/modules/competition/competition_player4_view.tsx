/*
 * Draws a bracket stage in which two seats lead to one fight.
 */
import { Fights, OpenWays, Platform, Seats } from '@/modules/competition/Bracket';
import { Player4View } from '@/modules/competition/Player4View';

/**
 * The upper seat leads down and the lower one up; they meet at (237 + 457) / 2 = 347, the height
 * in FIGHTS.
 */
const SEATS = [237, 457].map((y, index) => {
  return { x: 92, y, way: { kind: 'last', x: 150, down: index === 0 ? 1 : -1 } } as const;
});
const FIGHTS = [{ x: 344, y: 347 }];

export default (
  <node name="player4_view" size="full">
    <Player4View />
    <Platform />
    <OpenWays spots={SEATS} />
    <Seats spots={SEATS} size={124} plate={[176, 36]} letters={22} />
    <Fights spots={FIGHTS} radius={25} click="onFightItem2" />
  </node>
);
