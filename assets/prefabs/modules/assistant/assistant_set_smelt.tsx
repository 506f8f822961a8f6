/*
 * Settings for smelting: independent options, one to a line, built from a table.
 */
import { AssistantSetSmelt } from '@/modules/assistant/AssistantSetSmelt';
import { lineAt, Option, SettingPanel } from '@/modules/assistant/SettingPanel';

/**
 * Node name and text of each option. The order is that on screen, and the length also sets the
 * lines of the panel, so a new pair needs no other change here.
 */
const OPTIONS = [
  ['toggleAutoSell', '炼成即售，换作银两'],
  ['toggleThreeGold', '#5183#'],
  ['toggleFiveGold', '#5184#'],
] as const;

export default (
  <node name="assistant_set_smelt" size="full">
    <AssistantSetSmelt />
    <SettingPanel lines={OPTIONS.length} question="主公，炉火已旺，该如何冶炼？">
      <node name="layout">
        {OPTIONS.map(([name, text], index) => (
          <Option name={name} text={text} y={lineAt(OPTIONS.length, index)} />
        ))}
      </node>
    </SettingPanel>
  </node>
);
