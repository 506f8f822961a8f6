/*
 * Draws the formation window of a general as one fixed scene. The five men of TROOPS are placed
 * through spot, which turns the scene's own places into coordinates of the window. The list at the
 * right comes from FORMATIONS, and its first entry is the one on show, so the ground picture, the
 * title and the selected cell all have to speak of that same entry.
 */
import {
  CellSelection,
  GoldButton,
  GreenButton,
  HeadFrame,
  INK,
  Panel,
  Part,
  Plate,
  QUALITY_INK,
  Text,
  Title,
  Well,
} from '@/theme';
import { placeAt, STAGE } from '../scenes/formation';
import { GeneralWindow, Pic } from './kit';

/** Place, general, quality, troop, what the confidant behind him adds. */
const TROOPS = [
  [4, '赵云', 5, 'lance_teal', '武攻+12%'],
  [8, '诸葛亮', 5, 'crossbow_teal', '智攻+15%'],
  [5, '关羽', 5, 'lance_green', '武攻+18%'],
  [2, '张飞', 4, 'sword_green', '武防+9%'],
  [6, '黄忠', 3, 'bow_green', '无红颜'],
] as const;

/**
 * The digits name the places a formation opens. The five places in TROOPS are exactly 2, 4, 5, 6
 * and 8, as the first entry demands. Several entries share their digits, so the path of a sign
 * needs the name as well.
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

/**
 * Moves the origin from the upper left corner of STAGE to its middle and turns y upwards: the
 * corner 0, 0 becomes minus half the width and plus half the height.
 */
const spot = (place: number) => {
  const [x, y] = placeAt(place);
  return { x: x - STAGE.width / 2, y: STAGE.height / 2 - y };
};

/**
 * TROOPS is gone through twice so that the plates of all five come after the soldiers and no
 * soldier covers a neighbour's name. A bonus is recognised by its plus sign and becomes green; a
 * text without one stays grey.
 */
export default (
  <GeneralWindow name="formation" tab="阵型" picture="ui/scenes/formation/ground/24568">
    <Pic path="ui/scenes/formation/chosen" size={[322, 171]} {...spot(5)} />
    {TROOPS.map(([place, , , troop]) => (
      <Pic
        path={`ui/scenes/formation/troop/${troop}`}
        size={[280, 190]}
        x={spot(place).x}
        y={spot(place).y + 33}
      />
    ))}
    {TROOPS.map(([place, name, quality, , confidant]) => (
      <node x={spot(place).x} y={spot(place).y - 56}>
        <Plate size={[118, 46]} x={20} />
        <HeadFrame size={54} quality={quality} picture={`head/${name}`} x={-50} y={2} />
        <Text text={name} size={19} color={QUALITY_INK[quality]} align="left" x={-18} y={11} />
        <Text
          text={confidant}
          size={17}
          color={confidant.includes('+') ? 0x17e47d : 0xc9d4db}
          align="left"
          x={-18}
          y={-11}
        />
      </node>
    ))}
    <Panel size={[300, 104]} x={-316} y={218}>
      <Title text="鱼鳞阵" size={40} align="left" x={-126} y={18} />
      <Text text="26级" size={22} color={INK.gold} align="right" x={126} y={16} />
      <Text text="普通攻击提高18%" color={INK.gain} align="left" x={-126} y={-24} />
    </Panel>
    <Well size={[104, 560]} x={554} />
    <Well size={[104, 560]} x={554}>
      <Text text="阵型" size={20} color={INK.heading} y={260} />
      {FORMATIONS.map(([name, open], index) => (
        <Part part="ui/kit/cellEmpty" size={[70, 70]} y={209 - index * 74.5}>
          <Pic path={`ui/scenes/formation/sign/${name}/${open}`} size={[66, 66]} />
          {index === 0 && <CellSelection size={70} />}
        </Part>
      ))}
    </Well>
    <GreenButton text="设为默认" size={[160, 56]} x={246} y={-242} />
    <GoldButton text="下阵" size={[150, 56]} x={412} y={-242} />
  </GeneralWindow>
);
