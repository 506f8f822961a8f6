/*
 * Builds a paged list of battles: tabs choose what is listed, arrows turn the page, and records
 * are made from the row prefab inside "content_layout".
 */
import { Layout } from '@/engine';
import { BattleRecordView } from '@/modules/competition/BattleRecordView';
import { ArrowButton, DialogFrame, Dim, Quiet, Text, TopTabs } from '@/theme';
import item from './battle_record_item';

/**
 * The layout does not fit itself to its content, so 410 is the room for a page: five records of 74
 * with four gaps of 8 take 402. In the tabs, texts and names run in parallel, so "all" belongs to
 * the first caption.
 */
export default (
  <node name="competition_battle_record_view" size="full">
    <BattleRecordView _recordPfb={item} />
    <Dim name="gray" />
    <DialogFrame
      name="bg"
      size={[1040, 600]}
      title="#competition.button.battles#"
      close="close"
      onClose="onClose"
    >
      <TopTabs
        name="toggleContainer"
        texts={['#4857#', '#4858#']}
        names={['all', 'round']}
        check="onTag"
        x={-430}
        y={234}
      />
      <node name="content" y={-6}>
        <node name="bg_parent" />
        <node name="content_layout" size={[980, 410]}>
          <Layout type="vertical" spacing={8} />
        </node>
        <Quiet name="empty" text="#competition.battle.empty#" scale={0.85} active={false} />
      </node>
      <ArrowButton left name="left_page" click="onLeftPage" x={-80} y={-254} />
      <Text name="page" text="1/1" size={24} y={-254} />
      <ArrowButton name="right_page" click="onRightPage" x={80} y={-254} />
    </DialogFrame>
  </node>
);
