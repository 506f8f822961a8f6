/*
 * Joins the view component and the shared Won piece under one full-size root.
 */
import { Won } from '@/core/common/Won';
import { WonView } from '@/modules/common_ui/WonView';

export default (
  <node name="won_view" size="full">
    <WonView />
    <Won />
  </node>
);
