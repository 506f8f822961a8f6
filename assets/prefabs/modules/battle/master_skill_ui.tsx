import { Animator, BlockInput, ease, Picture, tween } from '@/engine';
import { MasterSkillView } from '@/modules/battle/MasterSkillView';

/** Distance from the middle at which the cut end of a stroke lies beyond the edge of the widest phone. */
const OUTWARDS = 150;

/** The brush strokes of the band come from the side of the lord, one a little after the other. */
const Band = ({ side }: { side: 'left' | 'right' }) => {
  const out = side === 'left' ? -1 : 1;
  const stroke = (y: number, height: number, late: number, motion: string) => (
    <node x={1400 * out} y={y}>
      <node scale={[-2.1 * out, height]}>
        <Picture path={`ui/scenes/battle/stroke/${side}`} />
      </node>
      <Animator
        motions={{
          [motion]: (node) =>
            tween(node)
              .delay(late)
              .to(0.28, { x: OUTWARDS * out }, ease.quintOut),
        }}
      />
    </node>
  );
  return (
    <node name={side === 'left' ? 'blue' : 'red'} y={-80} active={false}>
      {stroke(0, 2.2, 0, 'master_skill_bg')}
      {stroke(-96, 0.5, 0.1, 'master_skill_bg_1')}
    </node>
  );
};

export default (
  <node name="master_skill_ui" size="full">
    <MasterSkillView />
    <BlockInput />
    <Band side="left" />
    <Band side="right" />
  </node>
);
