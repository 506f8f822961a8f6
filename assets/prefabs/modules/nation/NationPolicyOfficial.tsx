/*
 * Lays out the page of offices: column headings, a scrolling list of rows, a separate row for the
 * player, and a text with a button to collect. Headings come from COLUMNS and the cells from
 * OfficialColumns in the same module, so both follow one set of columns.
 */
import { onScreen } from '@/core/common/onScreen';
import { ReuseScrollCtl } from '@/core/common/ReuseScrollCtl';
import { ScrollView } from '@/engine';
import { NationPolicyOfficial } from '@/modules/nation/NationPolicyOfficial';
import { COLUMNS, OfficialColumns } from '@/modules/nation/OfficialColumns';
import { GoldButton, INK, ListArea, ListRow, Note, Rich } from '@/theme';
import item from './NationPolicyOfficialItem';

/**
 * Headings, list and own row share the centre 548, which keeps them aligned: a column at x = -300
 * gets its heading at 248. The list shows three rows of 42 in its height of 126, and myItem lies
 * outside it so that scrolling doesn't move it.
 */
export default (
  <node name="NationPolicyOfficial">
    <NationPolicyOfficial _item={item} />
    <node name="bg">
      {COLUMNS.map(([, title, x]) => (
        <Note text={`#${title}#`} size={19} {...onScreen(548 + x, 512)} />
      ))}
      <ListArea name="scrollview" size={[764, 126]} {...onScreen(548, 588)}>
        <ScrollView horizontal={false} vertical />
        <ReuseScrollCtl />
      </ListArea>
      <ListRow name="myItem" kind="own" size={[760, 39]} {...onScreen(548, 676)}>
        <OfficialColumns />
      </ListRow>
      <Rich text="#30003#" color={INK.sand} lineHeight={32} {...onScreen(1100, 560)} />
      <GoldButton
        name="btnGet"
        text="#899#"
        size={[200, 62]}
        click="onGet"
        {...onScreen(1100, 650)}
      />
    </node>
  </node>
);
