/*
 * Settings for investing in the city: two drop-downs, the gold spent each time and a hint, one
 * below the other in a panel.
 */
import { AssistantSetInvest } from '@/modules/assistant/AssistantSetInvest';
import { DropDown } from '@/modules/assistant/DropDown';
import { COLUMN, lineAt, SettingPanel } from '@/modules/assistant/SettingPanel';
import { Note, Value } from '@/theme';

/**
 * Lines in the panel. Each piece asks for its place with this count and an index from 0 at the top
 * to 3 for the hint.
 */
const LINES = 4;
/**
 * Texts start 16 inside the column. The hint is 20 narrower than the column, so it ends 4 before
 * the right edge.
 */
const LEFT = COLUMN.x - COLUMN.width / 2 + 16;

/** The upper drop-downs come last: they open over what lies below. */
export default (
  <node name="assistant_set_invest" size="full">
    <AssistantSetInvest />
    <SettingPanel lines={LINES} question="主公，城里百业待兴，钱该花在何处？">
      <Note
        name="lbHint"
        text="#7556#"
        size={20}
        align="left"
        width={COLUMN.width - 20}
        x={LEFT}
        y={lineAt(LINES, 3)}
      />
      <node name="nodeGold" x={LEFT} y={lineAt(LINES, 2)}>
        <Note text="每次花费" size={20} align="left" />
        <Value name="lbGoldNum" align="left" x={158} />
        <Note name="lbGoldName" size={20} align="left" x={236} />
      </node>
      <DropDown name="nodeType" text="#1980#" y={lineAt(LINES, 1)} />
      <DropDown name="nodeItem" text="#1979#" y={lineAt(LINES, 0)} />
    </SettingPanel>
  </node>
);
