import { Mask } from '@/engine';
import { Kid } from '@/modules/child/Kid';
import { StageBoard } from '@/modules/child/StageBoard';
import { ChildChooseTeacherPanel } from '@/modules/child/school/ChildChooseTeacherPanel';
import { GoldButton, Part } from '@/theme';
import { Pic } from '@/theme/Pic';
import card from './ChildSimpleItem';

/** The yard of the school, scaled so that the hall fills the picture. */
const YARD = { scale: 0.62, x: 96, y: 14 } as const;

/** A child who has no teacher yet. */
export default (
  <StageBoard name="ChildChooseTeacherPanel">
    <ChildChooseTeacherPanel />
    <node name="sceneSpr" size={[348, 300]} y={142}>
      <Mask radius={8} />
      <Pic
        path="ui/scenes/school/yard"
        size={[1600 * YARD.scale, 900 * YARD.scale]}
        x={YARD.x}
        y={YARD.y}
      />
      <Kid scale={0.62} y={-128} />
    </node>
    <Part part="ui/kit/pictureFrame" size={[356, 308]} y={142} />
    <node name="card" y={-104}>
      {card}
    </node>
    <GoldButton
      name="choose"
      text="#wifeandson.chooseteacher#"
      size={[190, 58]}
      click="onChoose"
      y={-250}
    />
  </StageBoard>
);
