/*
 * Builds the sweep pop-up: a table of rows in a sunken field, two tips and the button that starts
 * the sweep. The view gets the common frame as a prefab.
 */
import { TableView } from '@/core/common/TableView';
import { GeneralSweepPopView } from '@/modules/campaign/sweep/GeneralSweepPopView';
import { Dim, GoldButton, ListArea, Quiet, Rich, Well } from '@/theme';
import frame from '../common_ui/common_first_ui_item';
import row from './general_sweep_row';

/**
 * Both tips lie in the middle of the list and start inactive; showing both would overlap them.
 */
export default (
  <node name="GeneralSweepPopUI" size="full">
    <GeneralSweepPopView _commonFirstUI={frame} />
    <Dim />
    <node name="bg" />
    <Rich name="rt" text="" y={250} />
    <Well size={[618, 424]} y={36} />
    <ListArea name="sv" size={[596, 408]} y={36}>
      <TableView cell={row} spacing={8} />
    </ListArea>
    <Quiet name="tip0" text="#11126#" scale={0.58} y={36} active={false} />
    <Quiet name="tip1" text="#11128#" scale={0.58} y={36} active={false} />
    <GoldButton name="backBtn" text="#4740#" size={[200, 58]} click="onOnKeySweepClick" y={-228} />
  </node>
);
