/*
 * Draws the tower between fights: the present floor with its guardian, plates for nearby floors,
 * the enemy's formation, a ranking and the rewards. Floor numbers on the plates, the plaque and
 * the reward caption all come from PRESENT, while the guardian, the formation and the reward
 * amounts are fixed data. Offsets from the present floor are turned into places by plateAt.
 */
import {
  GreenButton,
  Heading,
  INK,
  ItemFrame,
  Part,
  Plate,
  RoundButton,
  Seal,
  Stripe,
  Text,
  Title,
} from '@/theme';
import { plateAt } from '../scenes/tower';
import { at, EnemyFormation, LowerEdge, Pic, PlaceWindow, Standing } from './kit';

/**
 * Raising it renumbers the floors but moves nothing, as places depend on the offset alone. The
 * offsets -1, 1 and 2 now read 56, 58 and 59.
 */
const PRESENT = 57;

/**
 * Each row feeds two displays: a framed item with the reward of this floor, and further right an
 * icon with the total so far. The last number is the x of that icon, with its text 22 beyond. It
 * is set by hand because the totals differ in length: 112840 needs more room before the next icon
 * than 3762.
 */
const REWARDS = [
  ['ingot/silver', 4, '3600', '112840', 950],
  ['glyph/spark-spirit/blue', 5, '120', '3762', 1084],
  ['glyph/crystal-growth/gem', 6, '45', '1411', 1186],
] as const;

/**
 * Sorted by floor, highest first, since the rows are drawn as they come. The fourth value is a
 * colour for the top three; rows without it fall back to INK.cream where they are unpacked. Every
 * other row, beginning with the first, gets a stripe.
 */
const RANKS = [
  ['312', '独孤求胜', '吴', 0xffc21a],
  ['298', '江东虎臣', '吴', 0xffe05a],
  ['295', '卧龙出山', '蜀', 0xffff9a],
  ['271', '铁骑踏雪', '魏'],
  ['266', '常胜将军', '蜀'],
  ['254', '青梅煮酒', '魏'],
  ['240', '火烧赤壁', '吴'],
  ['238', '一骑当千', '蜀'],
  ['229', '虎豹先锋', '魏'],
  ['217', '温酒斩将', '蜀'],
] as const;

/** A storey above or below the present one. */
const FloorPlate = ({ storey }: { storey: number }) => {
  // Negative offsets are floors already beaten. The offset 0 is not drawn as a plate, because the
  // present floor has its own plaque.
  const isPassed = storey < 0;
  // A beaten floor gets a wider plate, 112 instead of 84, and its text moves 14 to the left to
  // make room for the seal.
  return (
    <Plate size={[isPassed ? 112 : 84, 30]} {...at(...plateAt(storey))}>
      <Text
        text={`${PRESENT + storey}层`}
        size={19}
        color={isPassed ? INK.cream : INK.sand}
        x={isPassed ? -14 : 0}
      />
      {isPassed && <Seal text="破" x={36} />}
    </Plate>
  );
};

/** The tower without end; the guardian of the next floor waits on its terrace. */
export default (
  <PlaceWindow name="tower" title="试炼塔" picture="ui/scenes/tower/land" goods={[]}>
    {[-1, 1, 2].map((storey) => (
      <FloorPlate storey={storey} />
    ))}
    <Pic path="ui/scenes/boards/groundRing" size={[300, 95]} {...at(726, 506)} />
    <Standing who="文丑" x={726} y={516} scale={0.76} />
    <Part part="ui/kit/titlePlaque" size={[214, 52]} {...at(734, 556)}>
      <Title text={`第${PRESENT}层`} size={36} y={1} />
    </Part>

    <EnemyFormation troops={['', '3', '', '5', '8', '5', '', '3', '']} {...at(114, 190)} />
    <Part part="ui/kit/panelPlain" size={[272, 556]} {...at(1134, 354)}>
      <Heading text="登塔榜" width={244} y={240} />
      {RANKS.map(([floor, name, country, color = INK.cream], index) => (
        <node y={202 - index * 40}>
          {index % 2 === 0 && <Stripe size={[244, 39]} />}
          <Text text={`${floor}层`} color={color} align="left" x={-110} />
          <Text text={name} size={19} color={color} align="left" x={-46} />
          <Seal text={country} size={[28, 28]} x={98} />
        </node>
      ))}
      <GreenButton small text="攻略" size={[150, 46]} y={-236} />
    </Part>

    <LowerEdge radius={72} />
    <RoundButton colour="bronze" icon="宝箱" caption="奖励" {...at(510, 662)} />
    <RoundButton radius={58} icon="征战" caption="闯塔" {...at(640, 650)} />
    <RoundButton colour="green" icon="skip" caption="扫荡" {...at(770, 662)} />
    <Part part="ui/kit/goldTag" size={[72, 26]} {...at(770, 626)}>
      <Text text="免费1次" size={17} color={0x5a2d10} />
    </Part>
    <Text text={`第${PRESENT}层奖励`} color={INK.heading} align="left" {...at(24, 688)} />
    <Text text="累计奖励" color={INK.heading} align="left" {...at(838, 688)} />
    {REWARDS.map(([picture, quality, count, total, x], index) => (
      <node>
        <ItemFrame
          size={58}
          picture={picture}
          quality={quality}
          num={count}
          {...at(180 + index * 72, 687)}
        />
        <Pic path={picture} size={[34, 34]} {...at(x, 688)} />
        <Text text={total} align="left" {...at(x + 22, 688)} />
      </node>
    ))}
  </PlaceWindow>
);
