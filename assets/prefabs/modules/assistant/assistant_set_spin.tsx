/*
 * Settings for the weaving workshop: whether to sell at once, and which of two gold options to
 * use.
 */
import { ToggleGroup } from '@/engine';
import { AssistantSetSpin } from '@/modules/assistant/AssistantSetSpin';
import { Choice, lineAt, Option, SettingPanel } from '@/modules/assistant/SettingPanel';

/**
 * The group allows at most one of its two choices and also none. The option to sell stands outside
 * it, so it can be combined with either.
 */
export default (
  <node name="assistant_set_spin" size="full">
    <AssistantSetSpin />
    <SettingPanel lines={3} question="主公，工坊里的织工等着吩咐。">
      <Option name="toggleAutoSell" text="织成即售，换作银两" y={lineAt(3, 0)} />
      <node name="layout">
        <ToggleGroup allowNone />
        <Choice name="toggleOneGold" text="#workshop.fine.1#" y={lineAt(3, 1)} />
        <Choice name="toggleThreeGold" text="#workshop.fine.3#" y={lineAt(3, 2)} />
      </node>
    </SettingPanel>
  </node>
);
