/*
 * Builds the ranking window, in which one Panel function makes both the ranking of legions and
 * that of players. The tabs take their names from RANK_TAB and call _changeTabContent, while the
 * legion panel starts active and the personal one hidden. Each panel carries its own RankPanel and
 * gives it a row made for its kind. The ladder and the notice for an empty ranking stand outside
 * the panels, so both rankings share them.
 */
import { CurrencyNodes } from '@/core/common/CurrencyNodes';
import { BlockInput, Layout } from '@/engine';
import { Ladder } from '@/modules/new_world/rank/Ladder';
import { NewWorldRankUI, RANK_TAB } from '@/modules/new_world/rank/NewWorldRankUI';
import { RankPanel } from '@/modules/new_world/rank/RankPanel';
import { COLUMNS, RankRow } from '@/modules/new_world/rank/RankRow';
import {
  ArrowButton,
  GoldButton,
  HeadBar,
  Note,
  Quiet,
  RedDot,
  Text,
  TopTabs,
  WindowFrame,
  WindowGround,
} from '@/theme';

/** Middle of the rows. */
const ROWS = 222;

/**
 * Settings that make two different rankings out of the same layout.
 */
interface PanelProps {
  /**
   * Name of the panel's node. Both panels have children called list, goal, page_num, btn_pre and
   * btn_next, so a lookup has to start below this node.
   */
  name: string;
  /**
   * Adds the player column, the own row and the reward button, and moves the legion and score
   * heads from the lone columns to the narrower set. The rows get the same flag, which keeps them
   * under their heads. It also decides that the panel starts hidden. Heads are placed at ROWS plus
   * a column offset, so the offsets count from the middle of the rows.
   */
  ofPlayers?: boolean;
}

/**
 * Ranking with its column heads, rows and page arrows, and the points missing for a better rank.
 */
const Panel = ({ name, ofPlayers = false }: PanelProps) => (
  <node name={name} active={!ofPlayers}>
    <RankPanel _item={<RankRow name="new_world_rank_item" ofPlayer={ofPlayers} />} />
    <Note text="#17216#" size={19} x={ROWS + COLUMNS.place} y={266} />
    <Note text="#17217#" size={19} x={ROWS + COLUMNS.country} y={266} />
    {ofPlayers && <Note text="#17220#" size={19} x={ROWS + COLUMNS.player} y={266} />}
    <Note
      text="#17218#"
      size={19}
      x={ROWS + (ofPlayers ? COLUMNS.legion : COLUMNS.loneLegion)}
      y={266}
    />
    <Note
      text="#17219#"
      size={19}
      x={ROWS + (ofPlayers ? COLUMNS.score : COLUMNS.loneScore)}
      y={266}
    />
    <node name="list" size={[784, 0]} anchor={[0.5, 1]} x={ROWS} y={249}>
      <Layout fits spacing={4} />
    </node>
    <Text name="goal" align="left" width={290} shrink x={-158} y={-254} />
    <ArrowButton name="btn_pre" left x={162} y={-254} />
    <Text name="page_num" text="1/1" size={24} x={222} y={-254} />
    <ArrowButton name="btn_next" x={282} y={-254} />
    {ofPlayers && <RankRow name="my_rank_bg" ofPlayer own x={ROWS} y={-170} />}
    {ofPlayers && (
      <GoldButton
        name="btn_reward_preview"
        text="#17221#"
        size={[200, 58]}
        click="_previewReward"
        x={512}
        y={-250}
      >
        <RedDot x={92} y={22} active={false} />
      </GoldButton>
    )}
  </node>
);

/** Rankings of the war. The picture shows the first three on a ladder. */
export default (
  <node name="new_world_rank_ui" size="full">
    <NewWorldRankUI />
    <BlockInput />
    <WindowGround />
    <HeadBar title="#3811#" close="btn_close" onClose="disposeSelf">
      <CurrencyNodes />
    </HeadBar>
    <TopTabs
      name="tabs"
      names={[RANK_TAB.LEGION, RANK_TAB.PRESONAL]}
      texts={['#17214#', '#17215#']}
      check="_changeTabContent"
      x={-553}
      y={269}
    />
    <WindowFrame name="frame">
      <Ladder name="wall" x={-398} />
      <Panel name="legion_panal" />
      <Panel name="personal_panal" ofPlayers />
      <Quiet
        name="nothing"
        text="#newWorld.rank.nobody#"
        scale={0.72}
        active={false}
        x={ROWS}
        y={50}
      />
    </WindowFrame>
  </node>
);
