/*
 * Lays out one row of drops: a title on the left and a sideways list of flags, or the no_drop note
 * in its place.
 */
import { DropNpcFlagItem } from '@/modules/crossbattle/drops/DropNpcFlagItem';
import { ListRow, Note, ScrollArea, Text } from '@/theme';
import flag from './drop_flag_item';

/**
 * Two flags with their gap take 252 + 4 + 252 = 508 of 546; from the third on the list has to
 * scroll.
 */
export default (
  <ListRow name="drop_npc_item" size={[720, 84]}>
    <DropNpcFlagItem _flagPfb={flag} />
    <Text
      name="title"
      text="#crossBattle.text50#"
      size={22}
      align="left"
      width={138}
      shrink
      x={-340}
    />
    <node name="no_drop" x={74} active={false}>
      <Note name="no_drop_label" text="#50925#" size={20} />
    </node>
    <ScrollArea name="drops" size={[546, 76]} horizontal spacing={4} x={80} />
  </ListRow>
);
