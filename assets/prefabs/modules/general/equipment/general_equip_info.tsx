/*
 * Lays out the details of one piece of equipment: icon, stamps, buttons and a list that takes its
 * rows from the attribute prefab. GeneralEquipInfoUI receives that prefab and the paths of the
 * stamp icons as props.
 */
import { Layout, Sprite } from '@/engine';
import { BindPlate } from '@/modules/general/equipment/BindPlate';
import { GeneralEquipInfoUI } from '@/modules/general/equipment/GeneralEquipInfoUI';
import { EmptyCell, GreenButton, Note, Part } from '@/theme';
import attrItem from './GeneralAttrItem';

/**
 * Used for the paths in _stampIcons as well as for the node names, so slot 1 gives
 * stamps/node1/btnIcon in both places.
 */
const STAMPS = [1, 2, 3];

/**
 * The list has height 0 and its anchor at the top, so it grows downward from y 272 as rows are
 * added.
 */
export default (
  <node name="GeneralEquipInfoUI" size={[420, 560]}>
    <GeneralEquipInfoUI
      _attrPrefab={attrItem}
      _stampIcons={STAMPS.map((slot) => `stamps/node${slot}/btnIcon`)}
    />
    <node name="list" size={[396, 0]} anchor={[0.5, 1]} y={272}>
      <Layout type="rows" fits spacingX={6} />
    </node>
    <Part part="ui/kit/cellEmpty" name="spQuality" size={[72, 72]} x={-162} y={237} />
    <node name="spIcon" size={[64, 64]} x={-162} y={237}>
      <Sprite sizing="custom" />
    </node>
    <BindPlate name="lockNode" x={138} y={221} active={false} />
    <node name="stamps" x={-176} y={66} active={false}>
      {STAMPS.map((slot, index) => (
        <node name={`node${slot}`} x={index * 46}>
          <EmptyCell size={42} />
          <node name="btnIcon" size={[38, 38]}>
            <Sprite sizing="custom" />
          </node>
        </node>
      ))}
    </node>
    <node name="buttons" size={[260, 42]} anchor={[1, 0.5]} x={198} y={66}>
      <Layout type="horizontal" reversed spacingX={8} />
      <GreenButton small name="btnDetail" text="详情" size={[80, 42]} />
      <GreenButton small name="btnCast" text="铸造" size={[80, 42]} />
      <GreenButton small name="btnShare" text="分享" size={[80, 42]} />
    </node>
    <Note name="hint" text="点选装备，查看它的属性" size={20} x={30} y={236} active={false} />
  </node>
);
