import { Animator, ease, tween } from '@/engine';
import { SupremacyReadyView } from '@/modules/role_attr/SupremacyReadyView';
import { CloseButton, Dim, GoldButton, Note, Part, Plate, Rich, Title, Value, Well } from '@/theme';

const LINES = [
  ['target', '#50214#'],
  ['functions', '#50215#'],
] as const;

export default (
  <node name="supremacy_ready_view" size="full">
    <SupremacyReadyView />
    <Dim />
    <Part part="ui/kit/toastBand" size={[1280, 450]} />
    <Title text="天下" size={54} x={-190} y={168} />
    <Title text="霸业" size={54} x={190} y={168} />
    <Part part="ui/kit/roundLarge" size={[116, 116]} y={168}>
      <Title text="新程" size={36} />
    </Part>
    <node name="stage" y={84}>
      <Animator
        playOnLoad
        defaultClip="finish"
        motions={{
          finish: (node) => {
            node.scale = 2.2;
            node.opacity = 0;
            return tween(node).to(0.35, { scale: 1, opacity: 255 }, ease.backOut);
          },
        }}
      />
      <Title name="stageName" size={48} />
    </node>
    <Well size={[760, 140]} y={-24} />
    {LINES.map(([name, caption], index) => (
      <node y={16 - index * 64}>
        <Note text={caption} size={20} align="left" x={-350} />
        <Rich name={name} align="left" width={570} x={-236} />
      </node>
    ))}
    <Plate size={[270, 38]} y={-120}>
      <Value name="leftTime" width={250} shrink />
    </Plate>
    <GoldButton name="takeBtn" text="#50218#" size={[200, 60]} y={-178} click="onTakeReward" />
    <CloseButton x={570} y={196} click="onClose" />
  </node>
);
