/*
 * Shows two blocks of bonus text in a panel, one for the costumes owned and one for those worn;
 * CollectionGeneralAdditionUI sits on the root beside them.
 */
import { CollectionGeneralAdditionUI } from '@/modules/general/skin/CollectionGeneralAdditionUI';
import { Dim, Heading, Panel, Rich, TitlePlaque } from '@/theme';

/**
 * Width of the headings; the texts are 20 units narrower.
 */
const WIDTH = 470;

export default (
  <node name="general_collection_addition_view" size="full">
    <CollectionGeneralAdditionUI />
    <Dim name="mask" />
    <Panel name="panel" size={[540, 320]}>
      <TitlePlaque text="图鉴加成" y={158} />
      <Heading text="已得之装" width={WIDTH} y={92} />
      <Rich name="allStatusLb" size={22} width={WIDTH - 20} lineHeight={36} y={36} />
      <Heading text="所穿之装" width={WIDTH} y={-30} />
      <Rich name="statusLb" size={22} width={WIDTH - 20} lineHeight={36} y={-86} />
    </Panel>
  </node>
);
