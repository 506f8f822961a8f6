/*
 * Lays out a titled group of skins with a horizontal row under the header. The row starts empty,
 * and the component receives separate prefabs for owned skins and for the others.
 */
import { Layout } from '@/engine';
import { ArmSkinGroupLogic } from '@/modules/general/older/ArmSkinGroupLogic';
import { Heading } from '@/theme';
import { otherSkin, ownSkin } from './arm_skin_item';

export default (
  <node name="arm_skin_group" size={[470, 172]}>
    <ArmSkinGroupLogic _preArmItemOwn={ownSkin} _preArmItemUnOwn={otherSkin} />
    <Heading name="header" label="title" width={466} y={68} />
    <node name="container" size={[466, 126]} y={-16}>
      <Layout type="horizontal" spacing={6} />
    </node>
  </node>
);
