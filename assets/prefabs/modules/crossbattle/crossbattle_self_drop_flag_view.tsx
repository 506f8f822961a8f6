/*
 * Shows the flags of the player in a scrolling grid, with a no_drop message that starts hidden for
 * the empty case.
 */
import { DropWindow } from '@/modules/crossbattle/drops/DropWindow';
import { SelfDropFlagView } from '@/modules/crossbattle/drops/SelfDropFlagView';
import { Quiet, ScrollArea, Well } from '@/theme';
import frame from '../common_ui/common_first_ui_item';
import flag from './drop_flag_item';

/**
 * Two flag items of 252 take 504 of the 530 width; a third would not fit.
 */
export default (
  <node name="crossbattle_self_drop_flag_view" size="full">
    <SelfDropFlagView _commonFirstUI={frame} _flagPfb={flag} />
    <DropWindow size={[720, 360]}>
      <Well size={[670, 272]} y={-10} />
      <Quiet name="no_drop" text="#crossBattle.noOwnFlag#" scale={0.55} y={-10} active={false} />
      <ScrollArea name="drops" size={[530, 240]} layout="rows" y={-10} />
    </DropWindow>
  </node>
);
