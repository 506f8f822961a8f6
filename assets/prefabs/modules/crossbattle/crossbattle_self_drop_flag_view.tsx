import { Layout } from '@/engine';
import { DropWindow } from '@/modules/crossbattle/drops/DropWindow';
import { SelfDropFlagView } from '@/modules/crossbattle/drops/SelfDropFlagView';
import { Note, Well } from '@/theme';
import frame from '../common_ui/common_first_ui_item';
import flag from './drop_flag_item';

export default (
  <node name="crossbattle_self_drop_flag_view" size="full">
    <SelfDropFlagView _commonFirstUI={frame} _flagPfb={flag} />
    <DropWindow size={[560, 300]}>
      <Well size={[510, 208]} y={-10} />
      <node name="no_drop" active={false}>
        <Note text="#50925#" size={20} />
      </node>
      <node name="drop_layout" size={[0, 172]} y={-10}>
        <Layout type="horizontal" fits spacing={10} />
      </node>
    </DropWindow>
  </node>
);
