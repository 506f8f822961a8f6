/*
 * Lays out the detail window of a city: picture, flag and general on the left, five facts and a
 * strip of text on the right, and a row of buttons below. The labels and most sprites are empty
 * here, so AreaCity has to fill them by node name or path.
 */
import { Layout, Sprite } from '@/engine';
import { AreaCity } from '@/modules/area/AreaCity';
import {
  Dim,
  GreenButton,
  HeadFrame,
  INK,
  Note,
  PictureFrame,
  RedButton,
  Stripe,
  Text,
  Well,
} from '@/theme';
import frame from '../common_ui/common_first_ui_item';

/**
 * These become node names as well as the row order. Row y is 88 - index * 40, so "state" at index
 * 2 sits at 8; rows 38 high leave a gap of 2.
 */
const FACTS = ['name', 'level', 'state', 'protect', 'owner'];
/**
 * One list numbers both the buttons and the sc_ texts, so changing it alters both sets and the
 * paths given to the script.
 */
const BUTTONS = [1, 2, 3, 4, 5];

/**
 * The sc_ texts all lie at the same spot, so two filled at once would overlap.
 */
export default (
  <node name="AreaCity" size="full">
    <AreaCity _commonFirstUI={frame} _btns={BUTTONS.map((number) => `rightBtns/btn_${number}`)} />
    <Dim />
    <node name="bg" size={[940, 480]} />
    <node name="mid_parent">
      <node name="left_info" x={-262} y={-6}>
        <PictureFrame name="land" picture="ui/scenes/area/view" size={[364, 400]} />
        <node name="city" y={-4} scale={1.45}>
          <Sprite />
        </node>
        <node name="flag" size={[58, 70]} x={-136} y={146}>
          <Sprite sizing="custom" />
        </node>
        <HeadFrame size={96} x={120} y={-138} />
        <node name="generalIcon" size={[84, 84]} x={120} y={-138}>
          <Sprite sizing="custom" />
        </node>
        <Text name="enemy" size={26} color={INK.loss} outline={5} x={136} y={160} />
      </node>
      <node name="top_info" x={182} y={88}>
        <node name="infoLayout">
          {FACTS.map((name, index) => (
            <node name={name} size={[500, 38]} y={88 - index * 40}>
              {index % 2 === 0 && <Stripe size={[500, 38]} />}
              <Note name="leftLabel" size={20} align="left" x={-236} />
              <Text name="rightLabel" size={21} align="right" x={236} />
            </node>
          ))}
        </node>
      </node>
      <Well name="shuchen_bg" size={[500, 62]} x={182} y={-72}>
        <Note text="#1891#" size={20} align="left" x={-236} />
      </Well>
      <node name="shuchens_parent" x={182} y={-72}>
        {BUTTONS.map((number) => (
          <Text name={`sc_${number}`} align="right" width={400} shrink x={236} />
        ))}
      </node>
    </node>
    <node name="rightBtns" size={[500, 58]} x={182} y={-160}>
      <Layout type="horizontal" fits spacing={12} />
      {BUTTONS.map((number) =>
        number === 3 || number === 4 ? (
          <RedButton name={`btn_${number}`} size={[150, 58]} />
        ) : (
          <GreenButton name={`btn_${number}`} size={[105, 58]} />
        ),
      )}
    </node>
  </node>
);
