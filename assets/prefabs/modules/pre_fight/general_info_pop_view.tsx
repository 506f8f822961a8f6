/*
 * Builds the pop-up about a general, with the portrait and name on the left, and the skill, the
 * soldiers and six ratings on the right. The component receives the quality frames and the arm
 * signs as lists. The change button calls onChange, and the close button calls disposeSelf.
 */
import { Sprite } from '@/engine';
import { GeneralInfoPopView } from '@/modules/pre_fight/GeneralInfoPopView';
import { CloseButton, Dim, Divider, GoldButton, Part, Rich, Text } from '@/theme';

/**
 * Signs are picked by position, so a new arm must not shift the others.
 */
const ARMS = ['sword', 'spears', 'bow', 'cavalry', 'crossbow'];
/**
 * Each number is both the position in the list and the file name of the frame.
 */
const QUALITIES = [0, 1, 2, 3, 4, 5, 6, 7];
/**
 * Six ratings fill three rows of two. Index 3 is odd and lands at (110, -42), index 4 at (-110,
 * -84). At 212 wide, the two columns keep a gap of 8.
 */
const RATES = [0, 1, 2, 3, 4, 5];

/** Attack in the left column, defence in the right one. */
const Rate = ({ index }: { index: number }) => (
  <Part
    part="ui/kit/stripe"
    name={`attr_item_${index}`}
    size={[212, 34]}
    x={index % 2 ? 110 : -110}
    y={-42 * Math.floor(index / 2)}
  >
    <Text name="attr_txt" size={19} align="left" x={-94} />
    <Text name="quality_txt" size={22} x={84} />
  </Part>
);

/**
 * The quality frame is drawn before the portrait and is 20 larger, so a border of 10 shows around
 * it.
 */
export default (
  <node name="general_info_pop_view" size="full">
    <GeneralInfoPopView
      _qualityFrames={QUALITIES.map((quality) => `ui/kit/cells/${quality}`)}
      _armIcons={ARMS.map((arm) => `ui/sign/${arm}`)}
    />
    <Dim />
    <Part part="ui/kit/panel" name="panel" size={[760, 440]}>
      <node name="quality_border" size={[176, 176]} x={-264} y={100}>
        <Sprite sizing="custom" />
      </node>
      <node name="general_icon" size={[156, 156]} x={-264} y={100}>
        <Sprite sizing="custom" />
      </node>
      <Text name="general_name" size={28} outline={4} width={180} shrink x={-264} y={-12} />
      <Rich name="skill_desc" align="left" width={470} lineHeight={30} x={-136} y={150} />
      <Divider width={470} x={100} y={98} />
      <node name="soldier_icon" size={[110, 110]} x={-78} y={32}>
        <Sprite sizing="custom" />
      </node>
      <node name="bz_icon" size={[36, 36]} x={-118} y={66}>
        <Sprite sizing="custom" />
      </node>
      <Rich name="soldier_desc" align="left" width={340} lineHeight={30} x={-8} y={32} />
      <node name="rates" x={100} y={-66}>
        {RATES.map((index) => (
          <Rate index={index} />
        ))}
      </node>
      <GoldButton
        name="change_btn"
        text="切换兵种"
        size={[180, 58]}
        click="onChange"
        x={-264}
        y={-150}
      />
      <CloseButton name="close_btn" click="disposeSelf" x={370} y={210} />
    </Part>
  </node>
);
