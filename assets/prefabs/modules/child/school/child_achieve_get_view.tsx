import { onScreen } from '@/core/common/onScreen';
import { Animator, BRUSH_FONT, Button, Label, Layout, Sprite } from '@/engine';
import { ChildAchieveGetUI } from '@/modules/child/achievement/ChildAchieveGetUI';
import { Dim, TapToGoOn } from '@/theme';
import { Pic } from '@/theme/Pic';
import item from './ChildAchieveGetItem';

/** Announcement of new achievements. */
export default (
  <node name="child_achieve_get_view" size="full">
    <ChildAchieveGetUI _achieveItemPfb={item} />
    <Dim />
    <node name="titleAni" size={[620, 620]} {...onScreen(640, 330)}>
      <Sprite sizing="custom" />
      <Animator />
    </node>
    <Pic path="ui/scenes/won/stroke/red" size={[760, 132]} {...onScreen(660, 130)} />
    <node {...onScreen(640, 128)}>
      <Label
        fontFamily={BRUSH_FONT}
        fontSize={64}
        letterSpacing={12}
        gradient={[0xfffbe0, 0xffdf8a, 0xe89a3c]}
        outlineWidth={9}
        outlineColor={0x5a120d}
        text="#776#"
      />
    </node>
    <node name="layout" size={[0, 260]} {...onScreen(640, 360)}>
      <Layout type="horizontal" fits spacing={16} />
    </node>
    <TapToGoOn {...onScreen(640, 640)} />
    <Button pressScale={1} />
  </node>
);
