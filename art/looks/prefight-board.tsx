/*
 * Draws the board on which the player arranges a formation before a fight, with fixed sample data.
 * Troops takes one side's rows, asks seatAt for the place and scale of each seat, and draws
 * soldiers and name plates over the land. The title bar, the enemy's panel and the lower bar with
 * heads and formations are then laid on top, so the order of the nodes is the order of the layers.
 * Nothing here reacts to input or keeps state.
 */
import {
  ArrowButton,
  CellSelection,
  Heading,
  INK,
  ItemFrame,
  Part,
  Plate,
  QUALITY_INK,
  Rich,
  RoundButton,
  Text,
  Title,
} from '@/theme';
import { seatAt } from '../scenes/prefight';
import { at, GreatDisc, LowerEdge, NamedHead, Pic } from './kit';

/**
 * The quality is an index into QUALITY_INK for the colour of the name. The soldier string goes
 * into the picture path as it stands, and its beginning also decides whether the troop is drawn as
 * mounted.
 */
type Troop = readonly [seat: number, name: string, quality: number, soldier: string];

/** From the far file to the near one. */
const OURS: readonly Troop[] = [
  [4, '赵云', 5, 'lance_teal'],
  [8, '刘备', 5, 'bow_teal'],
  [5, '张飞', 4, 'spear_green'],
  [2, '关羽', 5, 'lance_green'],
  [6, '黄忠', 3, 'bow_green'],
];
/**
 * Keep the seats in the same order as in OURS (4, 8, 5, 2, 6), because later rows are painted over
 * earlier ones.
 */
const THEIRS: readonly Troop[] = [
  [4, '侯成', 3, 'bow_black'],
  [8, '李儒', 4, 'crossbow_black'],
  [5, '高顺', 4, 'spear_black'],
  [2, '吕布', 6, 'lance_red'],
  [6, '宋宪', 3, 'axe_black'],
];

const HEADS = [
  ['诸葛亮', 5],
  ['马超', 5],
  ['魏延', 4],
  ['姜维', 4],
  ['庞统', 3],
  ['关平', 3],
] as const;
/**
 * The digits list seats and are part of the sign's path. The first entry's 24568 agrees with the
 * seats filled in OURS and THEIRS and with the places picture on the field, and the selection mark
 * is set by hand on that first sign.
 */
const FORMATIONS = [
  ['鱼鳞', '24568'],
  ['雁行', '13579'],
  ['锥形', '24568'],
  ['方圆', '13579'],
  ['长蛇', '12358'],
  ['鹤翼', '13468'],
  ['八卦', '123456789'],
] as const;
const BUFFS = [
  ['mailed-fist/red', 4],
  ['round-shield/bronze', 3],
  ['flame/red', 5],
  ['wingfoot/gold', 2],
] as const;
/**
 * Laid out two to a row: index 3 gives x 18 (odd) and y 20 - 1 * 28 = -8.
 */
const SOULS = [
  ['青龙', '+5.25%'],
  ['朱雀', '+120'],
  ['白虎', '+80'],
  ['玄武', '-3%'],
] as const;

/**
 * Goes through the troops twice, first for the soldiers and then for the plates, so that no
 * soldier covers the name of another. The side is -1 for ours and 1 for theirs, and serves as
 * seatAt's argument, as the choice of picture and as a sign for offsets.
 */
const Troops = ({ troops, side }: { troops: readonly Troop[]; side: -1 | 1 }) => (
  <node>
    {troops.map(([seat, name, , soldier]) => {
      const { x, y, scale } = seatAt(side, seat);
      const isMounted = soldier.startsWith('lance');
      // Riders are drawn smaller: at scale 1 their picture is 342 by 256.5 instead of 400 by 300.
      const size = scale * (isMounted ? 0.855 : 1);
      // The lift of 60 shrinks with the picture, so feet stay near the seat at any scale. Riders
      // also move 6 outwards, to the left for ours and to the right for theirs. The path uses the
      // first character of the name, 赵 for 赵云.
      return (
        <Pic
          path={`ui/scenes/prefight/troop/${name[0]}/${soldier}/${side < 0 ? 'ours' : 'theirs'}/1.25`}
          size={[400 * size, 300 * size]}
          {...at(x + (isMounted ? side * 6 : 0), y + 2 - 60 * size)}
        />
      );
    })}
    {troops.map(([seat, name, quality]) => {
      const { x, y, scale } = seatAt(side, seat);
      // The plate keeps its size in every file; just its distance below the seat follows the
      // scale.
      return (
        <Plate size={[84, 28]} {...at(x, y + 45 * scale)}>
          <Text text={name} size={19} color={QUALITY_INK[quality]} />
        </Plate>
      );
    })}
  </node>
);

/** Both formations on the same field, ours to be changed. */
export default (
  <node name="board" size="full">
    <Pic path="ui/scenes/prefight/land" size={[1600, 900]} y={66} />
    <Pic path="ui/scenes/prefight/places/24568/24568" size={[1280, 720]} />
    <Troops troops={OURS} side={-1} />
    <Troops troops={THEIRS} side={1} />

    <Part part="ui/kit/shade" size={[1280, 90]} y={315} />
    <ArrowButton left {...at(36, 38)} />
    <Title text="布阵" size={42} align="left" {...at(66, 38)} />
    <Title text="战力" size={30} align="left" {...at(196, 40)} />
    <Text text="1,286,500" size={32} color={INK.gold} outline={4} align="left" {...at(268, 39)} />
    <RoundButton colour="purple" icon="红颜" caption="红颜" {...at(54, 560)} />

    <Part part="ui/kit/panelPlain" size={[300, 222]} {...at(1118, 124)}>
      <Heading text="敌军" width={272} y={84} />
      <Text text="先手攻击" size={18} color={INK.gain} align="right" x={130} y={84} />
      <Rich
        text="<color=#FEFFAA>无双:</color>全军武攻提高20%"
        size={18}
        align="left"
        x={-128}
        y={50}
      />
      {SOULS.map(([name, value], index) => (
        <Rich
          text={`<color=#FEFFAA>${name}：</color><color=#71FE6A>${value}</color>`}
          size={18}
          align="left"
          x={index % 2 ? 18 : -128}
          y={20 - Math.floor(index / 2) * 28}
        />
      ))}
      {BUFFS.map(([glyph, quality], index) => (
        <ItemFrame
          size={52}
          picture={`glyph/${glyph}`}
          quality={quality}
          x={-100 + index * 66}
          y={-66}
        />
      ))}
    </Part>
    <Part part="ui/kit/plate" size={[34, 64]} {...at(956, 124)}>
      <Part part="ui/kit/arrow" size={[16, 22]} />
    </Part>

    <Pic path="ui/scenes/boards/blaze" size={[420, 420]} {...at(640, 630)} />
    <LowerEdge y={624} radius={98} />
    {HEADS.map(([name, quality], index) => (
      <NamedHead name={name} quality={quality} size={74} {...at(52 + index * 81, 674)} />
    ))}
    {FORMATIONS.map(([name, open], index) => (
      <Pic
        path={`ui/scenes/formation/sign/${name}/${open}`}
        size={[70, 70]}
        {...at(784 + index * 74, 674)}
      />
    ))}
    <CellSelection size={70} {...at(784, 674)} />
    <GreatDisc text="出战" sign="征战" cost="军令 3" />
  </node>
);
