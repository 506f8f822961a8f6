import { onScreen } from '@/core/common/onScreen';
import { BlockInput } from '@/engine';
import { Birth } from '@/modules/child/birth/Birth';
import { ChildChangeNameView } from '@/modules/child/birth/ChildChangeNameView';
import { Lock } from '@/modules/child/birth/Lock';
import { Kid } from '@/modules/child/Kid';
import { CloseButton, DialogFrame, Dim } from '@/theme';

/** A child gets its name, or another one. */
export default (
  <node name="child_change_name_view" size="full">
    <ChildChangeNameView />
    <BlockInput />
    <Birth>
      <Lock name="nameLock" caption="#child.way.name#" {...onScreen(640, 556)} />
      <CloseButton click="disposeSelf" {...onScreen(1236, 44)} />
    </Birth>
    <node name="dialog" size="full" active={false}>
      <Dim />
      <DialogFrame name="frame" size={[620, 480]} title="#child.name.title#" onClose="disposeSelf">
        <Kid scale={0.66} y={34} />
        <Lock name="nameLock" caption="#child.name.title#" y={-46} />
      </DialogFrame>
    </node>
  </node>
);
