/*
 * Lays out the overlay for a lost tower fight: a dimming mask, and over it a panel with the title,
 * tips, advice and two buttons. TowerFinishedFailView sits on the root beside them. The buttons
 * refer to their handlers by the strings _onGoOn and _onExit, so renaming a handler means changing
 * the string too.
 */
import { Picture } from '@/engine';
import { TowerFinishedFailView } from '@/modules/tower/TowerFinishedFailView';
import { Appear, Dim, GreenButton, INK, Note, Panel, RedButton, Text, Title, Value } from '@/theme';

/**
 * The nodes freetime_bg and cost_gold share the place -124, -134 below the goon button, so only
 * one of them can be read at a time. Move them together, and with the button, whose x they repeat.
 */
export default (
  <node name="tower_finished_fail_ui" size="full">
    <TowerFinishedFailView />
    <Dim name="mask" />
    <Panel name="bg" size={[620, 380]}>
      <Appear />
      <node name="ui_a_title1" size={[640, 142]} y={172}>
        <Picture sizing="custom" path="ui/scenes/result/stroke/lost" />
        <Title text="#tower.lost#" size={84} y={4} />
      </node>
      <Text name="lb_tips" text="#17237#" size={24} color={INK.heading} y={80} />
      <Note name="advice" size={21} width={520} lineHeight={30} y={18} />
      <RedButton name="goon" text="#2225#" size={[200, 70]} click="_onGoOn" x={-124} y={-78} />
      <GreenButton name="exit" text="#2214#" size={[200, 70]} click="_onExit" x={124} y={-78} />
      <node name="freetime_bg" x={-124} y={-134}>
        <Note name="lb_free_times" text="#17238#" x={-14} />
        <Value name="lb_free_times_val" text="0" size={22} x={46} />
      </node>
      <node name="cost_gold" x={-124} y={-134}>
        <node name="ui_zy_10" size={[34, 34]} x={-26}>
          <Picture sizing="custom" path="images/common/icon/res_2" />
        </node>
        <Value name="lb_gold" text="20" size={22} x={14} />
      </node>
    </Panel>
  </node>
);
