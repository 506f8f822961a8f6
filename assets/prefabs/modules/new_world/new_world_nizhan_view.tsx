/*
 * Shows the buff's name over a masked picture, its effect below, a centred row for the steps and a
 * note on the reason. The row starts empty; the step prefab goes to the view component.
 */
import { Layout, Mask } from '@/engine';
import { NewWorldNizhanPopView } from '@/modules/new_world/city/NewWorldNizhanPopView';
import { DialogFrame, Dim, GreatLetters, Note, Part, Rich } from '@/theme';
import { Pic } from '@/theme/Pic';
import step from './nizhan_step';

/**
 * Size of the window onto the larger picture of 900 by 506. The frame adds 16 to each side, so it
 * stands out by 8 all round.
 */
const VIEW = [644, 232] as const;

/** Buff of the player's country in the war, over a picture of its soldiers. */
export default (
  <node name="new_world_nizhan_view" size="full">
    <NewWorldNizhanPopView _step={step} />
    <Dim />
    <DialogFrame
      name="root"
      size={[692, 520]}
      title="#newWorld.pop.nizhan#"
      close="backBtn"
      onClose="disposeSelf"
    >
      <node name="view" size={VIEW} y={104}>
        <Mask />
        <Pic name="field" path="" size={[900, 506]} x={112} y={-66} />
      </node>
      <Part part="ui/kit/pictureFrame" size={[VIEW[0] + 16, VIEW[1] + 16]} y={104} />
      <GreatLetters name="lbName" size={92} y={128} />
      <Rich name="lbEff" size={24} y={-50} />
      <node name="steps" size={[0, 84]} y={-124}>
        <Layout type="horizontal" fits spacing={8} />
      </node>
      <Note text="#newWorld.pop.nizhan.why#" size={20} width={620} y={-208} />
    </DialogFrame>
  </node>
);
