/*
 * Draws a fight before a guarded tower, with the boss, his strength and the land given as props.
 * Knights, reports and the number of the blow are constants, so each tower drawn with this
 * component shows the same team. The bridges come from onBridge, which places the signs, three of
 * the knights and the blow. Layers follow the order of the elements: land, children, signs,
 * knights, blow, and the panels and bars last.
 */
import type { PrefabContent } from '@/engine';
import { CheckBox, Heading, INK, Part, Plate, Rich, RoundButton, Text, Title } from '@/theme';
import { onBridge } from '../scenes/knight_tower';
import { at, Pic, Soldier } from './kit';

/** The knights of the team, the farthest first. */
const KNIGHTS = [
  ['卧龙出山', [66, 366], 'idle_0'],
  ['温酒斩将', [202, 366], 'idle_0'],
  ['铁骑踏雪', onBridge(0, 0.94), 'attack_3'],
  ['江东虎臣', onBridge(1, 0.5), 'walk_0'],
  ['百战老将', [274, 466], 'idle_0'],
  ['一骑当千', onBridge(2, 0.66), 'walk_0'],
  ['虎豹先锋', [66, 552], 'idle_0'],
  ['青梅煮酒', [140, 644], 'idle_0'],
] as const;
/**
 * Compared with the names in KNIGHTS to give one knight the ring and the golden name. It has to be
 * spelled as it is there, or nobody is marked.
 */
const OWN = '百战老将';

/**
 * Knight and damage; the boss's name is put between them when the line is built. The last entry
 * carries the same 418750 as the number floating over the blow, so change the two together.
 */
const REPORTS = [
  ['卧龙出山', '402180'],
  ['百战老将', '386420'],
  ['青梅煮酒', '351900'],
  ['铁骑踏雪', '418750'],
] as const;

/**
 * The end of the first bridge, where the portion is 1. The attacking knight stands at 0.94, just
 * short of it, and the blow and its number are set off to the right and upwards from here.
 */
const [hitX, hitY] = onBridge(0, 1);

/**
 * Only what differs from tower to tower is a prop.
 */
interface KnightTowerProps {
  /**
   * Appears over the strength bar and again in each line of the report.
   */
  boss: string;
  level: number;
  /** What is left of his strength, and all of it. */
  strength: readonly [left: number, total: number];
  /** The painted tower, and who stands before it. */
  land: string;
  /**
   * Comes right after the land, so that signs, knights and panels are drawn over it.
   */
  children?: PrefabContent;
}

/** Knights ride over the clouds to strike the one who guards the tower. */
export const KnightTower = ({ boss, level, strength, land, children }: KnightTowerProps) => {
  // The portion of strength left, 0.687 for 68700000 of 100000000; the total must not be zero. The
  // green bar is 634 times this wide, about 436, and moves left by about 99, so its left end stays
  // at -317 and the red bar shows through at the right.
  const part = strength[0] / strength[1];
  return (
    <node name="knight_tower" size="full">
      <Pic path={`ui/scenes/knight_tower/${land}`} size={[1600, 900]} />
      {children}
      {[0, 1, 2].map((bridge) => {
        // Portion 0 is where a bridge begins; the sign's middle stands 29 above that point.
        const [x, y] = onBridge(bridge, 0);
        return <Pic path="ui/scenes/knight_tower/sign" size={[200, 150]} {...at(x, y - 29)} />;
      })}
      {KNIGHTS.map(([name, [x, y], frame]) => (
        <node>
          {name === OWN && (
            <Pic path="ui/scenes/boards/groundRing" size={[168, 51]} {...at(x, y)} />
          )}
          <Soldier kind="lance_teal" frame={frame} x={x} y={y} scale={1.62} right />
          <Text
            text={name}
            size={18}
            outline={4}
            color={name === OWN ? 0xffe08a : INK.cream}
            {...at(x, y + 16)}
          />
        </node>
      ))}
      <Pic path="ui/scenes/knight_tower/blow" size={[130, 130]} {...at(hitX + 52, hitY - 50)} />
      <Text
        text="-418750"
        size={38}
        color={0xffd9a0}
        outline={7}
        outlineColor={0x3a0a06}
        {...at(hitX + 84, hitY - 112)}
      />

      <Part part="ui/kit/shade" size={[1280, 110]} y={305} />
      <Part part="ui/kit/titlePlaque" size={[190, 56]} {...at(116, 42)}>
        <Pic path="glyph/hourglass/gold" size={[34, 34]} x={-52} />
        <Title text="01:46" size={36} x={18} y={1} />
      </Part>
      <node {...at(640, 54)}>
        <Title text={boss} size={32} x={-34} y={32} />
        <Text text={`Lv${level}`} size={22} color={0xffffcc} outline={4} x={86} y={30} />
        <Part part="ui/kit/barWell" size={[640, 26]} />
        <Part part="ui/kit/barFaces/red" size={[634, 22]} />
        <Part part="ui/kit/barFaces/green" size={[634 * part, 22]} x={317 * (part - 1)} />
        <Text text={strength.join('/')} size={18} outline={4} />
      </node>

      <Part part="ui/kit/panelPlain" size={[352, 176]} {...at(188, 170)}>
        <Heading text="战报" width={324} y={58} />
        <CheckBox x={48} y={58} />
        <Text text="播放战报" size={18} align="left" x={70} y={58} />
        {REPORTS.map(([name, loss], index) => (
          <Rich
            text={`<color=#ffe08a>${name}</c>对${boss}造成<color=#ff8a6a>${loss}</c>伤害`}
            size={18}
            align="left"
            x={-158}
            y={26 - index * 28}
          />
        ))}
      </Part>
      <Plate size={[326, 50]} {...at(640, 680)}>
        <Text text="剩余攻击次数" size={22} x={-74} />
        {[255, 255, 70].map((opacity, index) => (
          <Pic path="ui/sign/征战" size={[34, 34]} x={28 + index * 40} opacity={opacity} />
        ))}
      </Plate>
      <RoundButton radius={30} icon="exit" caption="离开" {...at(1232, 656)} />
    </node>
  );
};

/**
 * The look that opens by name; another tower can pass its own boss, level, strength, land and
 * children to KnightTower.
 */
export default (
  <KnightTower boss="千里妖龙" level={210} strength={[68700000, 100000000]} land="land/dragon" />
);
