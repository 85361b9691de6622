import type { ComponentProps } from 'react';
import type { SellerItemRecord } from '#/core/records';
import { listingOptions, type ListingOption } from '#/features/my-items/state/listing-rules';
import { ItemAction } from './item-action';

interface MyItemsModalOptionsProps {
  item: SellerItemRecord;
  viewListingFun: () => void;
  promoteButton: () => void;
  cancelPromote: () => void;
  editFun: () => void;
  publishAction: () => void;
  unPublishAction: () => void;
  shareFun: () => void;
  deleteFun: () => void;
}

const rows: Record<
  ListingOption,
  Pick<ComponentProps<typeof ItemAction>, 'title' | 'icon'> & {
    press: Exclude<keyof MyItemsModalOptionsProps, 'item'>;
  }
> = {
  view: { title: 'view_listing', icon: 'eye-outline', press: 'viewListingFun' },
  promote: { title: 'promote', icon: 'megaphone-outline', press: 'promoteButton' },
  cancelPromotion: { title: 'cancel_promotion', icon: 'megaphone-outline', press: 'cancelPromote' },
  edit: { title: 'edit_listing', icon: 'create-outline', press: 'editFun' },
  publish: { title: 'publish', icon: 'cloud-upload-outline', press: 'publishAction' },
  unpublish: { title: 'unpublish', icon: 'cloud-offline-outline', press: 'unPublishAction' },
  share: { title: 'share', icon: 'share-social-outline', press: 'shareFun' },
  delete: { title: 'delete_listing', icon: 'trash-outline', press: 'deleteFun' },
};

const draftTitles: Partial<Record<ListingOption, string>> = { edit: 'edit_draft', delete: 'delete_draft' };

/** What can be done with a listing, which depends on where it stands. */
export const MyItemsModalOptions = ({ item, ...actions }: MyItemsModalOptionsProps) =>
  listingOptions(item).map((option) => {
    const { title, icon, press } = rows[option];
    return (
      <ItemAction
        key={option}
        title={(item.draft && draftTitles[option]) || title}
        icon={icon}
        isDanger={option === 'delete'}
        onPress={actions[press]}
      />
    );
  });
