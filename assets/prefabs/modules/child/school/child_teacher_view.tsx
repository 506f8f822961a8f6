import { CommonHead } from '@/core/common/CommonHead';
import { onScreen } from '@/core/common/onScreen';
import { Align, BlockInput, BRUSH_FONT, Label, ScrollView } from '@/engine';
import { Kid } from '@/modules/child/Kid';
import { Spoken } from '@/modules/child/Spoken';
import { ChildTeacherGeneralnfo, TITLES } from '@/modules/child/teacher/ChildTeacherGeneralnfo';
import { ChildTeacherView } from '@/modules/child/teacher/ChildTeacherView';
import { SuitorFigure } from '@/modules/child/teacher/SuitorFigure';
import { GeneralAttrItem } from '@/modules/general/com/GeneralAttrItem';
import { GoldButton, HeadFrame, Heading, ListArea, Note, Part, Stamp, Text, Value } from '@/theme';
import { Pic } from '@/theme/Pic';
import toggle from './ChildTeacherToggle';

/** Values of the selected general, and the child that he would teach. */
const Info = () => (
  <Part part="ui/kit/panelPlain" name="info" size={[288, 494]} {...onScreen(1122, 322)}>
    <Align right={14} />
    <ChildTeacherGeneralnfo _rows={TITLES.map((_, index) => `teacher/row${index}`)} />
    <node name="teacher">
      <HeadFrame name="head" size={96} x={-80} y={182} />
      <node name="name" anchor={[0, 0.5]} x={-18} y={203}>
        <Label fontFamily={BRUSH_FONT} fontSize={42} maxWidth={140} shrink outlineWidth={5} />
      </node>
      <Text name="calling" align="left" x={-18} y={163} />
      <Heading text="#child.attributes#" width={248} y={106} />
      {TITLES.map((_, index) => (
        <node name={`row${index}`} size={[248, 30]} y={71 - index * 30}>
          <GeneralAttrItem />
          <Note name="lbTitle" size={20} align="left" x={-118} />
          <Value name="lbVal" align="right" width={170} shrink x={118} />
        </node>
      ))}
    </node>
    <Note
      name="hint"
      text="#child.teacher.hint#"
      size={20}
      width={200}
      lineHeight={30}
      align="center"
      y={60}
    />
    <Heading text="#child.teacher.pupil#" width={248} y={-148} />
    <HeadFrame name="pupil" size={56} x={-92} y={-199}>
      <Text name="name" size={22} align="left" width={160} shrink x={38} y={13} />
      <Note text="#3350#" size={20} align="left" x={38} y={-14} />
      <Text name="likes" align="left" x={86} y={-14} />
    </HeadFrame>
  </Part>
);

/** Choice of a teacher among the player's generals. */
export default (
  <node name="child_teacher_view" size="full">
    <ChildTeacherView _togglePrefab={toggle} />
    <BlockInput />
    <Pic name="yard" path="ui/scenes/school/yard" size={[1696, 954]} x={9} y={23} />
    <node name="stage">
      <SuitorFigure name="before" scale={0.7} click="onSuitor" {...onScreen(140, 507)} />
      <SuitorFigure name="after" scale={0.7} click="onSuitor" {...onScreen(800, 507)} />
      <Pic path="ui/scenes/boards/groundRing/full" size={[360, 102]} {...onScreen(530, 546)} />
      <SuitorFigure name="chosen" scale={0.84} click="onSuitor" {...onScreen(533, 546)} />
      <Kid scale={1.1} {...onScreen(336, 566)} />
      <Spoken width={166} {...onScreen(268, 284)} />
      <Stamp name="stamp" text="#child.way.teacher#" scale={1.8} {...onScreen(360, 236)} />
    </node>
    <Info />
    <Part part="ui/kit/panelPlain" name="strip" size={[1264, 136]} {...onScreen(640, 644)}>
      <Align left={8} right={8} clearsNotch />
      <ListArea
        horizontal
        name="teachers"
        size={[976, 116]}
        layout="horizontal"
        spacing={8}
        padding={6}
      >
        <ScrollView horizontal vertical={false} />
        <Align left={20} right={268} />
      </ListArea>
      <GoldButton name="confirm" size={[220, 62]} click="onConfirm">
        <Align right={22} />
      </GoldButton>
    </Part>
    <node name="headNode" size="full">
      <CommonHead title="#child.way.teacher#" />
    </node>
  </node>
);
