/*
 * Lays out the dialog for repeated fights: the enemy at the left, the reports in a well at the
 * right, and below them the count with buttons for the maximum and the start. The view receives
 * the prefab for a line of the report.
 */
import { EnemyPicture } from '@/modules/campaign/prefight/EnemyPicture';
import { RepeatFightView } from '@/modules/campaign/prefight/RepeatFightView';
import {
  CloseButton,
  DialogFrame,
  Dim,
  GreenButton,
  InputBox,
  Note,
  RedButton,
  ScrollArea,
  Text,
  Well,
} from '@/theme';
import line from './repeat_fight_item';

/**
 * The hint and the list share the middle of the well, so the hint stays behind the lines unless
 * code hides it. The list is 16 smaller than the well both ways, a rim of 8. The frame's own close
 * button is off, and close_btn takes the corner instead.
 */
export default (
  <node name="repeat_fight_ui" size="full">
    <RepeatFightView _repeatFightItemPrefab={line} />
    <Dim />
    <DialogFrame name="panel" size={[860, 580]} title="#548#" close={null}>
      <EnemyPicture name="enemy" size={[260, 500]} x={-276} y={-8} />
      <Well size={[536, 386]} x={138} y={49} />
      <Note name="hint" text="#prefight.repeat#" width={440} lineHeight={30} x={138} y={49} />
      <ScrollArea name="report_list" size={[520, 370]} spacing={1} x={138} y={49} />
      <Text text="#prefight.count#" align="left" x={-122} y={-210} />
      <InputBox
        name="count_edit_box"
        kind="number"
        align="center"
        size={[100, 44]}
        changed="_onCountEditBox"
        x={20}
        y={-210}
      />
      <GreenButton
        small
        name="max_btn"
        text="#1079#"
        size={[90, 46]}
        click="_onMaxBtn"
        x={126}
        y={-210}
      />
      <RedButton
        name="start_btn"
        text="#3914#"
        size={[180, 58]}
        click="_onStartBtn"
        x={312}
        y={-210}
      />
      <CloseButton name="close_btn" click="disposeSelf" x={420} y={280} />
    </DialogFrame>
  </node>
);
