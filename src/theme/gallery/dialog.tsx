/*
 * Builds a fixed scene from the theme's frames, buttons and cells; the default export is a
 * finished element, not a component, so it takes no props. Two tables above it feed the repeated
 * parts, and each entry's index gives its position. The dialog spans x from -510 to 110 and the
 * tip from 160 to 510, so a change of either width shifts the gap of 50.
 */
import { Picture } from '@/engine';
import { GoldButton, GreenButton, RedButton } from '../buttons';
import { CellSelection, ItemFrame } from '../cells';
import { Chip } from '../chips';
import { DialogFrame, Dim, Divider, TipPanel, ToastBand, Well, WindowGround } from '../frames';
import { INK, Note, Rich, Text, Value } from '../text';

/**
 * The same colour stands as #c58bff inside the `Rich` texts, which can't use this constant; change
 * them together.
 */
const VIOLET = 0xc58bff;

/**
 * Picture, quality and amount. Centres lie 102 apart from -205, so the fifth is at 203; a sixth,
 * at 305, would leave the well, which ends at 270. `as const` keeps each entry a tuple, without
 * which `quality` would be typed as string or number.
 */
const MATERIALS = [
  ['stone_27', 6, '3'],
  ['iron_1401', 5, '20'],
  ['book_401', 4, '5'],
  ['bag_1231', 3, '12'],
  ['chest_1201', 2, '8万'],
] as const;

/**
 * Rows go down by 32 from 71: 71, 39 and 7. A fourth would be at -25, across the divider at -18.
 */
const FACTS = [
  ['品质', '紫色', VIOLET],
  ['使用等级', '60级', INK.cream],
  ['精炼成功率', '+15%', INK.gain],
] as const;

/** A question with its cost, the tip of a material beside it, and news above. */
export default (
  <node name="dialog" size="full">
    <WindowGround />
    <Dim />
    <ToastBand y={272}>
      <Rich text="获得 <color=#c58bff>[倚天剑]</color> ×1" size={24} />
    </ToastBand>
    <DialogFrame size={[620, 436]} x={-200} y={-34} title="精炼装备">
      <Rich text="确定花费黄金精炼 <color=#c58bff>倚天剑</color> 吗？" size={24} y={144} />
      <Note text="精炼后装备等级保留，本次必得以下材料：" size={19} y={109} />
      <Well size={[540, 116]} y={22}>
        {MATERIALS.map(([icon, quality, num], index) => (
          <ItemFrame
            picture={`images/Item/${icon}`}
            quality={quality}
            num={num}
            x={-205 + index * 102}
          />
        ))}
        <CellSelection x={-205} />
      </Well>
      <Chip size={[190, 38]} y={-77}>
        <Note text="消耗" size={20} x={-60} />
        <node size={[34, 34]} x={-12}>
          <Picture sizing="custom" path="images/common/icon/res_2" />
        </node>
        <Value text="500" size={24} x={36} />
      </Chip>
      <GreenButton name="cancel" text="取消" size={[180, 58]} x={-128} y={-165} />
      <GoldButton name="sure" text="确定" size={[180, 58]} x={128} y={-165} />
    </DialogFrame>
    <TipPanel quality={6} x={335} y={-34}>
      <ItemFrame picture="images/Item/stone_27" quality={6} x={-110} y={154} />
      <Text text="紫晶精魄" size={26} color={VIOLET} outline={4} align="left" x={-53} y={176} />
      <Note text="精炼材料" size={19} align="left" x={-53} y={145} />
      <Text text="拥有 12" size={19} align="left" x={-53} y={119} />
      {FACTS.map(([name, value, color], index) => (
        <>
          <Note text={name} size={20} align="left" x={-151} y={71 - index * 32} />
          <Text text={value} color={color} align="right" x={151} y={71 - index * 32} />
        </>
      ))}
      <Divider width={302} y={-18} />
      <Text
        text="昆仑山深处所产的紫晶，以丹火淬炼七日而成。精炼神兵时加入，可保锋刃不失。"
        size={19}
        width={290}
        lineHeight={30}
        align="left"
        x={-151}
        y={-73}
      />
      <Divider width={302} y={-128} />
      <Note text="来源：古城探险" size={19} align="left" x={-151} y={-169} />
      <RedButton small text="前往" size={[112, 46]} x={97} y={-169} />
    </TipPanel>
  </node>
);
