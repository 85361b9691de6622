import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import { Image } from '#/components/basic';
import { ViewPagerIndicator } from '#/components/composite';
import { openLink } from '#/core/navigation/open-link';
import type { Banner } from '#/core/records';
import { logMarketingEvent } from '#/device/marketing';
import { Pager } from '#/platform/pager';
import type { PagerHandle } from '#/platform/pager-props';
import { hasScreenReader } from '#/platform/screen-reader';
import { Colors } from '#/theme/colors';

const turnsEvery = 3000;

function open({ title, subtitle, country, onClickIntentArgs }: Banner) {
  void openLink(onClickIntentArgs?.deeplink);
  logMarketingEvent('Banner Clicked', { 'Banner Title': title, Country: country, subtitle });
}

/** The marketplace's announcements, one after the other. */
export function Banners({ data }: { data: Banner[] }) {
  const pager = useRef<PagerHandle>(null);
  const [page, setPage] = useState(0);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (data.length < 2 || !isFocused) return;
    // Android ignores a turn while a finger holds the page, so it is tried again.
    const timer = setInterval(() => {
      // Whoever hears the screen would lose the banner that is being read.
      if (!hasScreenReader()) pager.current?.turnTo((page + 1) % data.length);
    }, turnsEvery);
    return () => clearInterval(timer);
  }, [data.length, isFocused, page]);
  return (
    <View>
      <Pager ref={pager} style={styles.slide} onPageSelected={setPage}>
        {data.map((banner, index) => (
          <Pressable
            key={banner.id + index}
            role="link"
            aria-label={[banner.title, banner.subtitle].filter(Boolean).join('. ')}
            onPress={() => open(banner)}
          >
            <Image source={banner.image} style={styles.slide} />
          </Pressable>
        ))}
      </Pager>
      <ViewPagerIndicator count={data.length} currentImageIndex={page} />
    </View>
  );
}

const styles = StyleSheet.create({
  slide: { width: '100%', aspectRatio: 75 / 46, backgroundColor: Colors.lightGrey },
});
