import { BlockInput } from '@/engine';
import { NewWorldNizhanPopView } from '@/modules/new_world/city/NewWorldNizhanPopView';
import { DialogFrame, Dim, Note, Rich, Title } from '@/theme';
import { Pic } from '@/theme/Pic';

export default (
  <node name="new_world_nizhan_view" size="full">
    <NewWorldNizhanPopView />
    <BlockInput />
    <Dim />
    <DialogFrame
      name="root"
      size={[480, 330]}
      title="#newWorld.pop.nizhan#"
      close="backBtn"
      onClose="disposeSelf"
    >
      <Pic path="ui/sign/战鼓" size={[90, 90]} y={70} />
      <Title name="lbName" size={40} y={0} />
      <Rich name="lbEff" size={22} y={-50} />
      <Note text="#newWorld.pop.nizhan.why#" size={20} width={400} lineHeight={28} y={-108} />
    </DialogFrame>
  </node>
);
