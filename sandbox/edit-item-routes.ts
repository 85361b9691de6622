/*
 * Builds the routes with which a seller edits the fields, attributes, photos and video of an item,
 * for whichever store the caller passes in. A handler works out new values from the request and,
 * where it adds or removes something, from what `itemOf` returns. It hands just the changed fields
 * to `change`, which stores them and gives the answer.
 */
import type { Id } from '#/core/records';
import type { Call, Routes } from './call';
import type { Item } from './marketplace';
import { badRequest, notFound, unprocessable } from './refusals';
import { addressOf, attributeOf, isAnswerTo, itemChanges, stockOf, withAnswers } from './selling-item';
import { takeOver } from './selling-media';

/**
 * `itemOf` has to include edits that were stored earlier, because new photos and attributes are
 * added to what it returns. `change` has to keep keys whose value is undefined: that is how a
 * video is removed.
 */
interface StoredItem {
  /** The item that the path names, as its seller sees it. */
  itemOf: (call: Call) => Partial<Item> & { id: Id };
  /** Stores new values, and gives the answer. */
  change: (call: Call, fields: Partial<Item>) => unknown;
}

const list = (call: Call): unknown[] => {
  const { body } = call.request;
  if (!Array.isArray(body)) throw badRequest('The request needs a JSON list as its body.');
  return body;
};

/** How a seller changes an item: the same calls for drafts and for listings, each below its own path. */
export const itemRoutes = (path: string, { itemOf, change }: StoredItem): Routes => {
  const answered = (call: Call, values: unknown[]) =>
    change(call, { attributes: withAnswers(itemOf(call).attributes, values.map(attributeOf)) });
  // The keys are a method, a space and the end of a path. "PATCH " needs its trailing space, since
  // the item's path is put in at that place below.
  const routes: Routes = {
    'PATCH ': (call) => change(call, itemChanges(call)),
    'POST /stock': (call) => change(call, { currentStock: stockOf(call.body.stock) }),
    'PUT /pickupAddress': (call) => change(call, { pickupAddress: addressOf(call.request.body) }),

    'POST /attribute': (call) => answered(call, [call.request.body]),
    'POST /attribute/multiple': (call) =>
      answered(
        call,
        list(call).filter((one) => one !== null),
      ),
    'PUT /attribute/:attributeId': (call) => answered(call, [call.request.body]),
    'DELETE /attribute/:attributeId': (call) => {
      const { attributes = [] } = itemOf(call);
      const others = attributes.filter((answer) => !isAnswerTo(answer, call.path.attributeId));
      // An equal length means that no answer matched the id, so nothing is stored. With three
      // answers and one match, two are left and stored.
      if (others.length === attributes.length) throw notFound();
      return change(call, { attributes: others });
    },

    'POST /temp-photos': (call) => {
      const item = itemOf(call);
      // The whole list is taken over before `change` is called, so if one address throws, the
      // item's images stay as they were. New photos go to the end, and the first one keeps its
      // place.
      const photos = list(call).map((address) => takeOver(call, item, address, 'image'));
      return change(call, { images: [...(item.images ?? []), ...photos] });
    },
    'POST /temp-video': (call) =>
      change(call, { video: takeOver(call, itemOf(call), call.requiredQuery('videoUrl'), 'video') }),
    'POST /temp-video-thumbnail': (call) => {
      const address = call.requiredQuery('videoThumbnailUrl');
      return change(call, { videoThumbnail: takeOver(call, itemOf(call), address, 'video-thumb') });
    },
    'DELETE /remove-photo': (call) => {
      const gone = list(call).map((address) => new URL(String(address), 'http://any').pathname);
      // Addresses that match no image are passed over without an error, unlike an unknown
      // attribute above.
      return change(call, { images: itemOf(call).images?.filter((image) => !gone.includes(image)) });
    },
    'DELETE /remove-video': (call) => change(call, { video: undefined }),
    'DELETE /remove-video-thumbnail': (call) => change(call, { videoThumbnail: undefined }),
    'POST /authenticBadgeRequest': async (call) => {
      const files = await call.files();
      if (files.length === 0) throw unprocessable('Attach a photo.', 'أرفق صورة.');
      // Only the number of files is kept, and a later request replaces it.
      return change(call, { proofs: files.length });
    },
  };
  // Only the first space is replaced: with the path "api/x", "POST /stock" becomes "POST
  // api/x/stock" and "PATCH " becomes "PATCH api/x".
  return Object.fromEntries(
    Object.entries(routes).map(([name, answer]) => [name.replace(' ', ` ${path}`), answer]),
  );
};
