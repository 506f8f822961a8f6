/*
 * Draws a bracket stage where four seats lead to two fights and those to a last one, with arrows
 * to change the zone shown.
 */
import { onScreen } from '@/core/common/onScreen';
import { Fights, OpenWays, Platform, Seats } from '@/modules/competition/Bracket';
import { Player8View } from '@/modules/competition/Player8View';
import { ArrowButton, INK, Plate, Text, Title } from '@/theme';

/**
 * Even indexes lead down and odd ones up, so neighbours pair off: 182 and 292 meet at 237, 402 and
 * 512 at 457. Those are the heights in FIRST.
 */
const SEATS = [182, 292, 402, 512].map((y, index) => {
  return { x: 74, y, way: { kind: 'seat', x: 112, down: index % 2 === 0 ? 1 : -1 } } as const;
});
const FIRST = [237, 457].map((y, index) => {
  return { x: 222, y, way: { kind: 'fight', x: 222, down: index === 0 ? 1 : -1 } } as const;
});
/**
 * Nothing leads on from here, so this spot has no way and is left out of OpenWays.
 */
const SECOND = [{ x: 344, y: 347 }];

export default (
  <node name="player8_view" size="full">
    <Player8View />
    <Platform />
    <OpenWays spots={[...SEATS, ...FIRST]} />
    <Seats spots={SEATS} size={84} plate={[118, 30]} letters={19} />
    <Fights spots={FIRST} radius={34} click="onFightItem4" />
    <Fights spots={SECOND} radius={25} click="onFightItem2" />
    <Plate name="zone_bg" size={[170, 40]} {...onScreen(1130, 94)}>
      <Title name="zone" size={28} y={-1} />
    </Plate>
    <Text
      name="own_zone"
      size={20}
      color={INK.gold}
      outline={4}
      {...onScreen(1130, 127)}
      active={false}
    />
    <ArrowButton left name="left_zone" click="onLeftZone" {...onScreen(1024, 94)} />
    <ArrowButton name="right_zone" click="onRightZone" {...onScreen(1236, 94)} />
  </node>
);
