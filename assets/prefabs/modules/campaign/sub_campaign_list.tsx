import { Layout } from '@/engine';
import { SubCampaignList } from '@/modules/campaign/SubCampaignList';
import { Panel } from '@/theme';
import item from './sub_campaign_list_item';

/** List that hangs from its upper edge and grows with its buttons. */
export default (
  <Panel name="sub_campaign_list" size={[226, 68]} anchor={[0.5, 1]}>
    <Layout type="vertical" fits padding={18} spacing={8} />
    <SubCampaignList _itemPrefab={item} />
  </Panel>
);
