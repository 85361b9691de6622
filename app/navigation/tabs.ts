import type { TabRoutes } from '#/core/navigation/route-params';
import { Images } from '#/theme/images';
import { moderateScale } from '#/theme/scale';

interface Tab {
  name: keyof TabRoutes;
  /** Keys of the dictionary: the tab's name, and what the walkthrough tells about it. */
  label: string;
  content: string;
  /** The sell tab is a button of its own. */
  icon?: number;
  /** How far the walkthrough's bubble has moved when it speaks of this tab. */
  bubbleShift: number;
}

/** The tabs in their order, which is the walkthrough's order too. */
export const tabs: readonly Tab[] = [
  { name: 'HomeStack', label: 'home', content: 'home_content', icon: Images.HomeIcon, bubbleShift: 0 },
  {
    name: 'CategoriesStack',
    label: 'categories',
    content: 'explore_content',
    icon: Images.CategoryIcon,
    bubbleShift: 0,
  },
  { name: 'Sell', label: 'sell', content: 'sell_online_content', bubbleShift: moderateScale(40) },
  {
    name: 'Chat',
    label: 'chats',
    content: 'chat_content',
    icon: Images.ChatIcon,
    bubbleShift: moderateScale(100),
  },
  {
    name: 'MyAccount',
    label: 'my_account',
    content: 'my_account_content',
    icon: Images.MyAccountIcon,
    bubbleShift: moderateScale(100),
  },
];
