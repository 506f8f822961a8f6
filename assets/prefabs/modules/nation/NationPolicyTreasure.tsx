/*
 * Lays out the treasury page: a progress bar with two markers, a price with a button to add, the
 * goods of a largess, and a button and a checkbox for handing it out. The goods are generated from
 * LARGESS, while the other nodes are written out. NationPolicyTreasure drives the page and reaches
 * the changing parts by their names.
 */
import { onScreen } from '@/core/common/onScreen';
import { NationPolicyTreasure } from '@/modules/nation/NationPolicyTreasure';
import {
  Bar,
  CheckBox,
  GoldButton,
  INK,
  ItemFrame,
  Note,
  Part,
  RedButton,
  Rich,
  Text,
  Value,
} from '@/theme';
import { Pic } from '@/theme/Pic';

/** Goods of a largess: the name of the amount's node, its picture and quality. */
const LARGESS = [
  ['coin', 'res_1', 2],
  ['gold', 'res_2', 4],
  ['food', 'res_4', 2],
  ['soul', 'res_12', 2],
] as const;

/**
 * The bar is 560 wide around 456, so it starts at 176, in line with the title above it.
 * thresholdArrow sits above the bar and curArrow below it, with its triangle turned by 180
 * degrees, so the two can share an x without covering each other. Goods stand 186 apart: at index
 * 1 the frame is centred on 186 and the amount runs from 228 to 332, just short of the next frame,
 * which begins at 372 - 33 = 339. A wider amount needs a wider step.
 */
export default (
  <node name="NationPolicyTreasure">
    <NationPolicyTreasure />
    <node name="bg">
      <Text
        text="#nation.treasury#"
        size={22}
        color={INK.heading}
        align="left"
        {...onScreen(176, 524)}
      />
      <Value name="barNum" size={28} align="left" {...onScreen(232, 524)} />
      <Bar name="progressBar" width={560} height={28} {...onScreen(456, 562)}>
        <node name="thresholdArrow" y={22}>
          <Part part="ui/kit/triangle" x={5} />
          <Note name="value" size={19} x={5} y={18} />
        </node>
        <node name="curArrow" y={-22}>
          <Part part="ui/kit/triangle" angle={180} x={5} />
        </node>
      </Bar>
      <Pic path="images/common/icon/res_2" size={[28, 28]} {...onScreen(812, 512)} />
      <Value name="price" align="left" {...onScreen(832, 513)} />
      <RedButton
        name="btnAdd"
        text="#nation.treasury.add#"
        size={[164, 56]}
        {...onScreen(836, 556)}
      />
      <node name="reward" {...onScreen(210, 642)}>
        {LARGESS.map(([name, picture, quality], index) => (
          <>
            <ItemFrame
              size={66}
              quality={quality}
              picture={`images/common/icon/${picture}`}
              x={186 * index}
            />
            <Text name={name} size={24} align="left" width={104} shrink x={186 * index + 42} />
          </>
        ))}
      </node>
      <Rich name="descText" color={INK.sand} lineHeight={30} align="left" {...onScreen(954, 540)} />
      <CheckBox
        name="btnAutoReward"
        text="#nation.treasury.auto#"
        check="onAuto"
        {...onScreen(970, 594)}
      />
      <GoldButton
        name="btnReward"
        label="desc"
        text="#politics.largrasspeople#"
        size={[230, 62]}
        click="onReward"
        {...onScreen(1100, 654)}
      />
    </node>
  </node>
);
