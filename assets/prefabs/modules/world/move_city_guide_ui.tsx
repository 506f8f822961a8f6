/*
 * Builds the dialog that guides a player to move the city: two towns with an arrow between them, a
 * line of city levels, and two ways onward. Each side keeps to its own x, -190 or 190, for note,
 * town and title, so these must move together.
 */
import { Picture } from '@/engine';
import { MoveCityGuideView } from '@/modules/world/MoveCityGuideView';
import { DialogFrame, Dim, GoldButton, GreenButton, Note, Part, Plate, Text, Title } from '@/theme';

/**
 * City levels on the plates. They name the nodes too, so the first is level_10, not level_0.
 */
const MILESTONES = [10, 20, 40, 60, 80];

/**
 * Both towns start with the same picture.
 */
const Town = ({ name, x }: { name: string; x: number }) => (
  <node name={name} x={x} y={98}>
    <Picture path="images/common/country/country_0_1" />
  </node>
);

/**
 * Plates are spaced 134 apart from index 2, the middle of five: -268 to 268. With a width of 110
 * they leave gaps of 24.
 */
export default (
  <node name="move_city_guide_ui" size="full">
    <MoveCityGuideView />
    <Dim />
    <DialogFrame
      name="panel"
      size={[760, 480]}
      title="#2715#"
      close="close_btn"
      onClose="disposeSelf"
    >
      <Note text="#2716#" size={20} x={-190} y={172} />
      <Note text="#2717#" size={20} x={190} y={172} />
      <Town name="sjcc_1" x={-190} />
      <Town name="sjcc_2" x={190} />
      <Part part="ui/kit/arrow" size={[34, 46]} y={98} />
      <Title name="city_name_1" size={34} x={-190} y={24} />
      <Title name="city_name_2" size={34} x={190} y={24} />
      {MILESTONES.map((level, index) => (
        <node name={`level_${level}`} x={(index - 2) * 134} y={-42}>
          <Plate size={[110, 38]} />
          <Text text={`${level}级城`} size={20} />
        </node>
      ))}
      <Note text="#2718#" size={20} y={-100} />
      <GreenButton
        name="goto_city"
        text="#2720#"
        size={[190, 58]}
        x={-120}
        y={-168}
        click="onGotoCity"
      />
      <GoldButton
        name="goto_copy"
        text="#2719#"
        size={[190, 58]}
        x={120}
        y={-168}
        click="onGotoCopy"
      />
    </DialogFrame>
  </node>
);
