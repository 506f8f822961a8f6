/*
 * Lays out a dialog for picking one general: the list area is on the right, and the picked
 * general's picture, name and attributes are on the left. Both row prefabs go to DemotionTokenView
 * as properties, while `body` and `property` are empty containers here. Buttons name their
 * handlers as strings, so renaming a handler in the view must be repeated here by hand.
 */
import { Layout, Sprite } from '@/engine';
import { DemotionTokenView } from '@/modules/general/demotion/DemotionTokenView';
import {
  CloseButton,
  Dim,
  GoldButton,
  GreenButton,
  Note,
  Panel,
  ScrollArea,
  Title,
  TitlePlaque,
  Well,
} from '@/theme';
import general from '../arm/skin_item_ui';
import property from './demotion_attr_item_ui';

/**
 * The hint `nobody` and the general's picture, name and attributes share the left well, and
 * nothing here hides either. `property` has its anchor on the top edge, so height it gains extends
 * downwards from y 22.
 */
export default (
  <node name="demotion_token_ui" size="full">
    <DemotionTokenView _preGeneral={general} _preProperty={property} />
    <Dim />
    <Panel name="container" size={[980, 560]}>
      <node name="header" y={278}>
        <TitlePlaque name="title" />
      </node>
      <Well size={[290, 396]} x={-318} y={40} />
      <Note name="nobody" text="#demotion.choose#" x={-318} y={40} />
      <node name="avatar" x={-318} y={146}>
        <node name="border" size={[140, 140]}>
          <Sprite sizing="custom" />
        </node>
        <node name="icon" size={[126, 126]}>
          <Sprite sizing="custom" />
        </node>
      </node>
      <Title name="generalName" size={32} x={-318} y={50} />
      <node name="property" size={[250, 0]} anchor={[0.5, 1]} x={-318} y={22}>
        <Layout fits />
      </node>
      <Note name="tips" text="#6152#" size={20} width={620} y={-186} />
      <ScrollArea name="body" size={[630, 396]} layout="rows" spacing={12} x={156} y={40} />
      <CloseButton name="close" x={480} y={270} click="disposeSelf" />
      <node name="bottom" y={-232}>
        <GreenButton name="cancel" text="#9#" x={-110} click="disposeSelf" />
        <GoldButton name="confirm" text="#8#" x={110} click="onConfirm" />
      </node>
    </Panel>
  </node>
);
