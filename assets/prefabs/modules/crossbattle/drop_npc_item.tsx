import { Layout } from '@/engine';
import { DropNpcFlagItem } from '@/modules/crossbattle/drops/DropNpcFlagItem';
import { ListRow, Note, Text } from '@/theme';
import flag from './drop_flag_item';

export default (
  <ListRow name="drop_npc_item" size={[580, 172]}>
    <DropNpcFlagItem _flagPfb={flag} />
    <Text name="title" text="#crossBattle.text50#" size={22} width={130} shrink x={-216} />
    <node name="no_drop" x={70} active={false}>
      <Note name="no_drop_label" text="#50925#" size={20} />
    </node>
    <node name="drop_layout" size={[0, 164]} anchor={[0, 0.5]} x={-140} y={6}>
      <Layout type="horizontal" fits spacing={6} />
    </node>
  </ListRow>
);
