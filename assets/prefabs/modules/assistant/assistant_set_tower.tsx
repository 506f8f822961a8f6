/*
 * Settings for the tower: a single drop-down for the number of trials.
 */
import { AssistantSetTower } from '@/modules/assistant/AssistantSetTower';
import { DropDown } from '@/modules/assistant/DropDown';
import { lineAt, SettingPanel } from '@/modules/assistant/SettingPanel';

/**
 * The drop-down takes the first of three lines, which leaves two free below it.
 */
export default (
  <node name="assistant_set_tower" size="full">
    <AssistantSetTower />
    <SettingPanel lines={3} question="主公，今日试炼几回？">
      <DropDown name="nodeType" text="#17502#" y={lineAt(3, 0)} />
    </SettingPanel>
  </node>
);
