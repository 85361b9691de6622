import { setting } from './settings';

const names = [
  'buy_now',
  'listing_complete_first_time',
  'sell_first_time',
  'sign_up_complete',
  'sign_up_start',
  'successful_payment',
  'first_open',
  'home_screen_view',
  'view_all_latest',
  'view_all_recommended',
  'click_tag',
  'list_view_buy_now',
  'product_detail',
  'available_coupon',
  'make_offer_click',
  'offer_created',
  'product_buy_now',
  'message_seller',
  'seller_detail',
  'use_promo_code',
  'payment_with_knet',
  'payment_with_credit_card',
  'payment_fail',
  'report_user',
  'report_product',
  'block_user',
  'unfollow_user',
  'follow_user',
  'buy_now_chat',
  'accept_offer',
  'reject_offer',
  'edit_draft',
  'delete_draft',
  'start_promoting',
  'share_selling_product',
  'complete_promotion',
  'contact_support',
  'submit_rating',
  'download_buyer_invoice',
  'send_invite',
  'logout',
  'sell_upload_photo_next',
  'sell_spec_next',
  'sell_item_detail',
  'sell_submit_product',
  'sell_save_as_draft',
  'first_time_sell',
  'change_list_view',
  'search_product',
  'search_user',
  'category_click',
  'revenue',
] as const;
export type AttributionEvent = (typeof names)[number];

/** The tokens of the setting, by the event's name. Nothing where the setting can't be read. */
function tokens(): Record<string, unknown> {
  try {
    const table: unknown = JSON.parse(setting('ADJUST_EVENTS'));
    return { ...(table as object) };
  } catch {
    return {};
  }
}

const known = tokens();

/** The attribution account's token of each event; an event without one has an empty text. */
export const adjustEvent = Object.fromEntries(
  names.map((name) => [name, typeof known[name] === 'string' ? known[name] : '']),
) as Record<AttributionEvent, string>;
