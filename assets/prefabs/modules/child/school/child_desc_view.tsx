import { HelpBoard, HelpText } from '@/core/common/HelpFrame';
import { ChildDescUI } from '@/modules/child/school/ChildDescUI';
import { Dim } from '@/theme';

/** Rules of the children's education. */
export default (
  <node name="child_desc_view" size="full">
    <ChildDescUI _descLb={<HelpText name="descLb" />} />
    <Dim />
    <HelpBoard
      title="#child.desc.title#"
      list="scrollview"
      close="btnClose"
      onClose="disposeSelf"
    />
  </node>
);
