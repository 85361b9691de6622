/*
 * Gives the marketplace a past. `seedHistory` first writes reviews and profiles into the accounts
 * it is given, then picks the buyer's favourites and follows, then seeds the orders and derives
 * notifications from them. Reviews, favourites and follows are changed in place; orders and
 * notifications are returned. The first account has to be the buyer and the second the seller.
 */
import type { Localised } from '#/core/records';
import { chanceFrom, idOf } from './data/deterministic';
import { reviewTexts } from './data/phrases';
import type { Account, Listing, Marketplace, Notification } from './marketplace';
import { isUnrated } from './orders';
import { seedProfiles } from './profile-seed';
import { daysAgo } from './seed-accounts';
import { seedOrders } from './seed-orders';

function writeReviews(accounts: Account[], listings: Listing[]) {
  for (const { seller } of accounts) {
    const sold = listings.filter((listing) => listing.seller === seller);
    // An account without a seller, or with nothing listed, gets no reviews, since a review needs a
    // listing to point at.
    if (!seller || sold.length === 0) continue;
    const chance = chanceFrom('reviews', seller.id);
    // Authors need a first name, and nobody reviews their own shop.
    const authors = accounts.filter((account) => account.firstName && account.seller !== seller);
    // Between 4 and 15 reviews. They come out newest first without sorting: the first is 4 to 12
    // days old, the second 13 to 21, so the ranges do not overlap.
    seller.reviews = Array.from({ length: Math.floor(chance.between(4, 16)) }, (_, index) => {
      // Repeated entries weigh the draw: four of the seven are a 5, and one is a 3.
      const rating = chance.pick([5, 5, 5, 5, 4, 4, 3]);
      return {
        rating,
        comment: chance.pick(reviewTexts[rating]),
        createdOn: daysAgo(4 + index * 9 + chance.between(0, 8)),
        author: chance.pick(authors),
        listing: chance.pick(sold),
      };
    });
  }
}

/**
 * The id is made from the account and `days` alone, so two notifications for one account need
 * different days. Whatever is older than three days starts as read.
 */
const notify = (
  account: Account,
  days: number,
  title: Localised,
  body: Localised,
  link = '',
): Notification => ({
  id: idOf('notification', account.id, days),
  account,
  isRead: days > 3,
  creationDate: daysAgo(days),
  title,
  body,
  link,
});

/** What every account finds in its notification centre at first. */
export const welcome = (account: Account, days = 0) =>
  notify(
    account,
    days,
    { en: 'Welcome to Varko', ar: 'أهلاً بك في فاركو' },
    { en: 'Good things deserve a second home.', ar: 'الأشياء الجميلة تستحق بيتاً ثانياً.' },
    'varko://categories',
  );

/** What has happened before the marketplace starts: reviews, favourites, delivered orders and notifications. */
export function seedHistory(
  accounts: Account[],
  listings: Listing[],
): Pick<Marketplace, 'orders' | 'notifications'> {
  writeReviews(accounts, listings);
  seedProfiles(accounts, listings);
  const [buyer, seller] = accounts;
  // The buyer's own listings are left out, so that they turn up neither among the favourites nor
  // in the notification about one.
  const inKuwait = listings.filter((listing) => listing.country === 'KW' && listing.seller !== buyer.seller);
  const chance = chanceFrom('history');

  const onSale = inKuwait.filter((listing) => listing.currentStock > 0);
  // Seven draws can hit the same listing twice; the Set drops the repeats, so there may be fewer
  // than seven favourites.
  buyer.favourites = [...new Set(Array.from({ length: 7 }, () => chance.pick(onSale).id))];
  for (const { seller: followed } of accounts.slice(3, 6)) if (followed) buyer.follows.add(followed.id);

  const orders = seedOrders(accounts, listings);
  // Orders arrive newest first, so the days 2 and 5 given to the first two notifications below
  // match the delivered orders that `seedOrders` leaves without a rating.
  const unrated = orders.filter((order) => order.buyer === buyer && isUnrated(order));

  // The first favourite in listing order. If there is none, the notification below gets an empty
  // title record as its body and the default link.
  const [liked] = onSale.filter((listing) => buyer.favourites.includes(listing.id));
  const notifications = [
    notify(
      buyer,
      0.01,
      { en: 'A favourite of yours is cheaper now', ar: 'انخفض سعر قطعة من مفضلتك' },
      liked?.title ?? {},
      liked && `varko://product/${liked.id}`,
    ),
    ...unrated.map((order, index) =>
      notify(
        buyer,
        2 + index * 3,
        { en: 'Your order was delivered', ar: 'تم توصيل طلبك' },
        {
          en: `How was the seller of order ${order.orderNumber}?`,
          ar: `كيف كان بائع الطلب ${order.orderNumber}؟`,
        },
        `varko://order/${order.id}/sellerFeedback`,
      ),
    ),
    welcome(buyer, 12),
    notify(
      seller,
      0.1,
      { en: 'Three people like your item', ar: 'ثلاثة أشخاص أعجبتهم قطعتك' },
      { en: 'Promote it while it is popular.', ar: 'روّج لها ما دامت مطلوبة.' },
      'varko://selling/listed',
    ),
    notify(
      seller,
      6,
      { en: 'Your identity has been verified', ar: 'تم التحقق من هويتك' },
      { en: 'Buyers now see the badge on your profile.', ar: 'يرى المشترون الآن الشارة في ملفك.' },
    ),
  ];
  return { orders, notifications };
}
