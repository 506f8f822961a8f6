/*
 * Settings for talks in the tavern: two options, the guests in two columns, and an option for
 * further talks paid with gold.
 */
import { AssistantSetTavernTalk } from '@/modules/assistant/AssistantSetTavernTalk';
import { COLUMN, lineAt, Option, SettingPanel } from '@/modules/assistant/SettingPanel';
import { GODS_BY_NAME, TALKS_BY_ASSISTANT } from '@/rules/tavern';
import { CheckBox } from '@/theme';

const LINES = 7;
/** Guests; those without a name get the names of gods. */
const GUESTS = [
  ...Array.from({ length: GODS_BY_NAME }, (_, index) => `toggleGod${index + 1}`),
  'toggleSpeGeneral',
  'toggleSpeGod',
  'toggleActivityGod',
];

export default (
  <node name="assistant_set_tavern_talk" size="full">
    <AssistantSetTavernTalk />
    <SettingPanel lines={LINES} question="主公，酒馆里想见哪些人？">
      <Option name="toggle1" text="与过路武将交谈" y={lineAt(LINES, 0)} />
      <Option name="toggle2" text="请来诸位仙人" check="onAllGods" y={lineAt(LINES, 1)} />
      <node name="layout">
        {GUESTS.map((name, index) => (
          <CheckBox
            name={name}
            text=""
            textWidth={150}
            check="onGod"
            x={COLUMN.x - 176 + (index % 2) * 214}
            y={lineAt(LINES, 2 + Math.floor(index / 2))}
          />
        ))}
      </node>
      <Option
        name="toggle3"
        text={`免费次数用尽后，以黄金再谈${TALKS_BY_ASSISTANT}次`}
        y={lineAt(LINES, 6)}
      />
    </SettingPanel>
  </node>
);
