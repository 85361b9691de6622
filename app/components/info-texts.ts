/** A row of a help text, as a key of the dictionary. */
export interface InfoRow {
  text: string;
  look: 'bullet' | 'paragraph' | 'heading';
}
export interface InfoText {
  title: string;
  ns?: 'sell';
  rows: InfoRow[];
}

const rows = (look: InfoRow['look'], ...texts: string[]): InfoRow[] => texts.map((text) => ({ text, look }));
const bullets = (...texts: string[]) => rows('bullet', ...texts);
const paragraphs = (...texts: string[]) => rows('paragraph', ...texts);

/** An option of the item form: its own label is the title. */
const option = (title: string, text: string): InfoText => ({ title, ns: 'sell', rows: paragraphs(text) });

// "ـ" in this key, between "pay" and "ship", is an Arabic lengthening mark, here and in the dictionaries.
const ownDelivery: InfoText = { title: 'varko_payـship_title', rows: paragraphs('varko_payـship_1') };

/** The help texts of the app, by the key that a screen asks with. */
export const infoTexts: Readonly<Record<string, InfoText>> = {
  chat_info: {
    title: 'chat',
    rows: bullets('chat_info_1', 'chat_info_2', 'chat_info_3', 'chat_info_4', 'chat_info_5'),
  },
  assetInfo: { title: 'photo_title', rows: bullets('photo_1', 'photo_2', 'photo_3', 'photo_4') },
  condition: { title: 'condition_title', rows: bullets('condition_1') },
  original: { title: 'authentication_title', rows: paragraphs('authentication_1') },
  // Shipping methods are looked up by the name that the server gives them.
  'Varko pay & ship': ownDelivery,
  'Varkoo pack and ship': ownDelivery,
  'توصيل فاركو': ownDelivery,
  boxSizes: { title: 'box_sizes_title', rows: paragraphs('box_sizes_1') },
  price: { title: 'price_title', rows: paragraphs('price_1', 'price_2', 'price_3', 'price_4') },
  selling: {
    title: 'selling',
    rows: [
      ...rows('heading', 'listed_tab'),
      ...paragraphs('listed_desc', 'listed_under'),
      ...bullets('listed_under_1', 'listed_under_2', 'listed_under_3', 'listed_under_4'),
      ...rows('heading', 'sold_tab'),
      ...paragraphs('sold_desc'),
    ],
  },
  earning_this_offer: { title: 'earning_title', rows: paragraphs('earning') },
  pending_balance: { title: 'pending_balance_title', rows: paragraphs('pending_balance_description') },
  withdrawal_request: {
    title: 'withdrawal_request_title',
    rows: paragraphs('withdrawal_request_description'),
  },
  order_details: { title: 'order_details_title', rows: paragraphs('order_details_desc') },
  my_purchase: { title: 'my_purchase_title', rows: paragraphs('my_purchase_desc') },
  manage_payment_accounts: {
    title: 'manage_payment_accounts_title',
    rows: paragraphs('manage_payment_accounts_desc'),
  },
  box_available: option('box_available', 'choose_box'),
  in_warranty: option('in_warranty', 'warranty_period'),
  accept_returns: option('accept_returns', 'return_item'),
  accept_offers: option('accept_offers', 'negotiable'),
};
