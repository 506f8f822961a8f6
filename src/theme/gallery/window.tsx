/*
 * Builds a sample generals' window as a static element, which main.ts instantiates. Four tables
 * hold the contents, and each is mapped to blocks whose column and row come from the index, so the
 * order of entries decides where they stand. The middle part is symmetrical about x -52: the
 * equipment columns lie 201 to either side of the portrait and the outer buttons 166, so moving
 * one means moving its counterpart.
 */
import { Picture } from '@/engine';
import { GoldButton, GreenButton, RedButton } from '../buttons';
import { EmptyCell, GeneralCard, ItemFrame } from '../cells';
import { ResourceChip } from '../chips';
import {
  Divider,
  HeadBar,
  Heading,
  PictureFrame,
  Stripe,
  ValueBand,
  Well,
  WindowFrame,
  WindowGround,
} from '../frames';
import { Stars } from '../marks';
import { Part } from '../Part';
import { TopTabs } from '../tabs';
import { INK, Note, Text, Title } from '../text';

/**
 * Name, picture, quality, level, country and stars. The const assertion keeps each position's own
 * type; without it every field would be string or number alike. Cards fill two columns row by row:
 * index 3 has remainder 1 and row 1, so it stands at x 72, y 0. Six cards fill the well, since a
 * seventh would lie at y -368, below its edge at -284.
 */
const GENERALS = [
  ['关羽', 'guanyu', 6, '86', '蜀', 5],
  ['赵云', 'zhaoyun', 5, '84', '蜀', 4],
  ['诸葛亮', 'zhugeliang', 6, '85', '蜀', 5],
  ['张飞', 'zhangfei', 5, '82', '蜀', 4],
  ['孙尚香', 'sunshangxiang', 4, '78', '吴', 3],
  ['徐庶', 'xushu', 3, '70', '魏', 2],
] as const;

/**
 * The first four go down the left of the portrait and the others down its right, 102 apart: index
 * 6 stands at x 149, y 243 - 2 * 102 = 39. The eighth place, at y -63, is taken by the empty cell
 * written out after the loop, so an eighth entry here would lie on top of it.
 */
const EQUIPMENT = [
  ['战旗', 'flag_1116', 6, '+20'],
  ['武器', 'weapon_111', 6, '+17'],
  ['铠甲', 'cuirass_209', 5, '+14'],
  ['战马', 'horse_309', 5, '+11'],
  ['兵书', 'book_407', 4, '+9'],
  ['披风', 'cloak_507', 4, '+7'],
  ['盾牌', 'shield_604', 3, '+5'],
] as const;

/**
 * Name, value and gain, in pairs from left to right; an empty gain leaves its text blank. The test
 * index % 4 < 2 puts a stripe under both cells of every other row: index 5 stands in the right
 * column at y 153 and is striped, as 5 % 4 is 1, while 2 and 3 are not. A fifth row would come to
 * y 85 and run into the heading at 76.
 */
const VALUES = [
  ['统帅', '96', '+12'],
  ['武力', '118', '+25'],
  ['智力', '82', '+6'],
  ['兵力', '5,860', ''],
  ['物攻', '12,580', ''],
  ['物防', '9,640', ''],
  ['战攻', '15,320', ''],
  ['战防', '8,870', ''],
] as const;

/**
 * Name, effect, level, ink of the name, icon and the colour of the round part behind the icon; the
 * two colours are set separately. Rows stand 68 apart, at y 22, -46 and -114, and a divider lies
 * 34 below a row, halfway to the next. The last row has none through the fixed test index < 2,
 * which must change with the number of skills. A fourth would reach y -182, on the heading at
 * -176.
 */
const SKILLS = [
  ['青龙偃月', '对前排造成180%伤害', 'Lv.10', 0xc58bff, 'skill_901', 'purple'],
  ['义薄云天', '全军防御提高20%', 'Lv.8', 0xff8f9f, 'skill_906', 'red'],
  ['千里走单骑', '闪避提高15%', 'Lv.6', 0xfeffaa, 'skill_911', 'bronze'],
] as const;

/** The generals' window: cards, a portrait with its equipment, values and skills. */
export default (
  <node name="window" size="full">
    <WindowGround />
    <HeadBar title="武将">
      <ResourceChip picture="images/common/icon/res_4" num="86.4万" x={131} y={2} />
      <ResourceChip picture="images/common/icon/res_1" num="1258.6万" x={303} y={2} />
      <ResourceChip picture="images/common/icon/res_2" num="12580" x={475} y={2} />
    </HeadBar>
    <TopTabs x={-553} y={269} texts={['武将', '训练', '宴请', '顿悟', '结义', '招募']} />
    <WindowFrame>
      <Well size={[304, 568]} x={-460}>
        {GENERALS.map(([name, picture, quality, level, country, stars], index) => (
          <GeneralCard
            general={name}
            picture={`images/General/${picture}`}
            quality={quality}
            level={level}
            country={country}
            stars={stars}
            isSelected={index === 0}
            x={-72 + (index % 2) * 144}
            y={184 - Math.floor(index / 2) * 184}
          />
        ))}
      </Well>
      {EQUIPMENT.map(([name, icon, quality, level], index) => (
        <ItemFrame
          size={72}
          picture={`images/Item/${icon}`}
          quality={quality}
          level={level}
          x={index < 4 ? -253 : 149}
          y={243 - (index % 4) * 102}
        >
          <Note text={name} y={-49} />
        </ItemFrame>
      ))}
      <EmptyCell kind="plus" size={72} x={149} y={-63} />
      <Note text="饰品" x={149} y={-112} />
      <PictureFrame picture="images/General/liubei_large" size={[304, 408]} x={-52} y={78}>
        <Stars size={26} y={-156} />
      </PictureFrame>
      <ValueBand x={-52} y={-158}>
        <Title text="战力" size={27} x={-71} />
        <Text
          text="1286500"
          size={32}
          color={INK.gold}
          outline={4}
          outlineColor={0x5a130d}
          x={27}
        />
      </ValueBand>
      <GoldButton text="升级" size={[142, 56]} x={-218} y={-232} />
      <RedButton text="突破" size={[142, 56]} x={-52} y={-232} />
      <GreenButton text="换装" size={[142, 56]} x={114} y={-232} />
      <Well size={[414, 568]} x={407}>
        <Heading text="属性" x={-3} y={260} />
        {VALUES.map(([name, value, gain], index) => (
          <node x={index % 2 ? 103 : -95} y={221 - Math.floor(index / 2) * 34}>
            {index % 4 < 2 && <Stripe size={[190, 32]} />}
            <Note text={name} size={20} align="left" x={-88} />
            <Text text={value} align="left" x={-27} />
            <Text text={gain} color={INK.gain} align="left" x={24} />
          </node>
        ))}
        <Heading text="特技" x={-3} y={76} />
        {SKILLS.map(([name, effect, level, color, icon, colour], index) => (
          <node y={22 - index * 68}>
            <Part part={`ui/kit/rounds/${colour}`} size={[52, 52]} x={-165}>
              <node size={[34, 34]}>
                <Picture sizing="custom" path={`images/SkillIcon/${icon}`} />
              </node>
            </Part>
            <Text text={name} color={color} align="left" x={-122} y={12} />
            <Note text={effect} align="left" x={-122} y={-14} />
            <Text text={level} size={19} align="right" x={185} y={12} />
            {index < 2 && <Divider width={308} x={32} y={-34} />}
          </node>
        ))}
        <Heading text="兵种" x={-3} y={-176} />
        <ItemFrame size={68} picture="images/material/iron_1" quality={5} x={-152} y={-235} />
        <Text text="虎豹骑" color={0xff8f9f} align="left" x={-103} y={-220} />
        <Text text="兵力 5,860 / 6,000" size={18} align="left" x={-103} y={-249} />
        <GoldButton small text="征兵" interactable={false} x={130} y={-235} />
      </Well>
    </WindowFrame>
  </node>
);
