/*
 * Lays out one row of the office list, its columns placed by OfficialColumns.
 */
import { OfficialColumns } from '@/modules/nation/OfficialColumns';
import { ListRow } from '@/theme';

/**
 * The background is 39 high in a node of 42, leaving 3 between rows.
 */
export default (
  <node name="NationPolicyOfficialItem" size={[760, 42]}>
    <ListRow size={[760, 39]} />
    <OfficialColumns />
  </node>
);
