import { describe, expect, it } from 'vitest';
import type { OrderRecord, SellerItemRecord } from '#/core/records';
import { myItemsStateSelector } from './my-items-selectors';
import { MyItemsActions, myItemsReducer } from './my-items-slice';

const row = (id: string, attributeId: string, value: string) => ({
  id,
  attributeId,
  attributeValueId: `${id}-value`,
  name: 'Colour',
  value,
});
const read = (item?: Partial<SellerItemRecord>) =>
  myItemsStateSelector(
    item
      ? { myItems: myItemsReducer(undefined, MyItemsActions.selectItem(item as SellerItemRecord, true)) }
      : {},
  );

describe('the current item', () => {
  it('is read as empty before any screen has added the slice, and for an order', () => {
    const empty = {
      selectedAttributes: [],
      selectedAttributesMap: {},
      selectedAssets: [],
      selectedAutoTitle: false,
    };
    expect(read()).toMatchObject({ ...empty, selectedItem: null, paidOrderCount: 0 });
    const order = { id: 'o', orderNumber: '1' } as OrderRecord;
    expect(
      myItemsStateSelector({ myItems: myItemsReducer(undefined, MyItemsActions.selectOrder(order)) }),
    ).toMatchObject({ ...empty, selectedItem: order });
  });

  it('gives its attributes as chosen ones, the later of two entries in the map', () => {
    const { selectedAttributes, selectedAttributesMap } = read({
      attribute: [row('1', 'colour', 'Red'), row('2', 'colour', 'Blue')],
    });
    const blue = {
      id: '2',
      attribute: {
        attributeId: 'colour',
        attributeValueId: '2-value',
        name: { en: 'Colour' },
        value: { en: 'Blue' },
      },
    };
    expect(selectedAttributes).toHaveLength(2);
    expect(selectedAttributes[1]).toEqual(blue);
    expect(selectedAttributesMap).toEqual({ colour: blue });
  });

  it.each([
    [{ images: ['a', 'b'], video: '' }, [{ uri: 'a' }, { uri: 'b' }]],
    [{ video: 'v', videoThumbnail: 't' }, [{ uri: 'v', thumbnail: 't', type: 'video/mp4' }]],
  ])('gives the media of %o, the video last', (item, media) => {
    expect(read(item).selectedAssets).toEqual(media);
  });

  const attribute = [row('1', 'colour', 'Red'), row('2', 'size', 'XL')];
  it.each([
    [{ brand: { id: 'b', name: 'Acme' }, attribute }, 'Acme | Red | XL'],
    [{ brand: { id: 'b', name: 'Acme' }, attribute: [] }, false],
    [{ brand: null, genericBrandName: 'Other', attribute }, false],
  ])('titles itself (%#)', (item, title) => {
    expect(read(item).selectedAutoTitle).toBe(title);
  });
});
