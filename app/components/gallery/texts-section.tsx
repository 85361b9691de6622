import { useState } from 'react';
import { Text, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { AccordionListItem } from '#/components/accordion-list-item';
import { UButton } from '#/components/button';
import { CountBadge } from '#/components/count-badge';
import { DeliveryCheckedSVGIcon, DeliveryUncheckedSVGIcon } from '#/components/delivery-marks';
import { VarkooDivider } from '#/components/divider';
import { FailureNote } from '#/components/failure-note';
import { ForwardChevron } from '#/components/forward-chevron';
import { HeartGreySVGIcon, HeartRedSVGIcon } from '#/components/heart-icons';
import { IndicatorPoint } from '#/components/indicator-point';
import { Pill } from '#/components/pill';
import { RatingStars } from '#/components/rating-stars';
import { StarRating } from '#/components/star-rating';
import { Strip } from '#/components/strip';
import { TabButton } from '#/components/tab-button';
import { TextAccordion } from '#/components/text-accordion';
import { T } from '#/components/text';
import { VarkooAccordion } from '#/components/varkoo-accordion';
import { ViewPagerIndicator } from '#/components/view-pager-indicator';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { Sample } from './sample';

function Texts() {
  return (
    <>
      <T title="submit" />
      <T title="money_dynamic" value={12.5} value2="KWD" textStyle={Typography.style.header1()} />
      <T title="Game console, white (with 2 games)" isPlain color={Colors.primaryColor} size={18} />
      <T title="حذاء رياضي مقاس 42، جديد" isPlain />
      <T title="contact_us_input_placeholder" numberOfLines={1} textStyle={Typography.style.smallTextU()} />
      <T title="money_dynamic" reactComponent={<Text>1,250</Text>} />
    </>
  );
}

function Buttons() {
  const [presses, setPresses] = useState(0);
  const press = () => setPresses(presses + 1);
  return (
    <View style={{ gap: 10 }}>
      <UButton title="try_again" onPress={press} />
      <UButton title="submit" loading onPress={press} />
      <UButton title="submit" disabled onPress={press} />
      <UButton title="make_an_Offer" outline onPress={press} />
      <UButton title="make_an_Offer" outline loading onPress={press} />
      <UButton title="make_an_Offer" outline disabled onPress={press} />
      <UButton
        title="next"
        icon={<Ionicons name="checkmark" size={20} color={Colors.white} />}
        iconRight
        onPress={press}
      />
      <T title={`${presses} presses`} isPlain />
    </View>
  );
}

function Tabs() {
  const [active, setActive] = useState('buy');
  return (
    <View style={Mixins.rowStart}>
      {['buy', 'sell'].map((name) => (
        <TabButton
          key={name}
          name={name}
          isActive={active === name}
          click={() => setActive(name)}
          containerStyle={{ width: 150, alignItems: 'stretch' }}
        />
      ))}
    </View>
  );
}

function Accordions() {
  const [selected, setSelected] = useState(false);
  return (
    <>
      <AccordionListItem title="categories">
        <T title="products" textStyle={{ padding: 10 }} />
        <T title="users" textStyle={{ padding: 10 }} />
      </AccordionListItem>
      <AccordionListItem
        title="wallet"
        description="your_balance"
        titleContainerStyle={{ height: 64 }}
        stateToggler
      >
        <T title="money_dynamic" value={12.5} value2="KWD" textStyle={{ padding: 10 }} />
      </AccordionListItem>
      <AccordionListItem
        title="terms_of_use"
        checkBox
        selected={selected}
        buttonPress={() => setSelected(!selected)}
      />
      <TextAccordion
        heading="return_t_a_c"
        description="return_t_a_c_content"
        container={{ padding: 10 }}
        headingTextStyle={Typography.style.standardBold()}
        descriptionTextStyle={Typography.style.subTextU()}
      />
      <VarkooAccordion />
    </>
  );
}

function Stars() {
  const [rating, setRating] = useState(3);
  return (
    <>
      <RatingStars rating={3.5} size={20} />
      <StarRating rating={rating} size={30} onChange={setRating} />
    </>
  );
}

export default function TextsSection() {
  return (
    <>
      <Sample name="T">
        <Texts />
      </Sample>
      <Sample name="Button">
        <Buttons />
      </Sample>
      <Sample name="TabButton">
        <Tabs />
      </Sample>
      <Sample name="VarkooDivider: bar, small">
        <VarkooDivider />
        <VarkooDivider small noMargin />
      </Sample>
      <Sample name="Pill">
        <Pill>
          <T title="follow" />
        </Pill>
      </Sample>
      <Sample name="CountBadge; ForwardChevron; the hearts; the marks of a delivery">
        <View style={[Mixins.rowStart, { gap: 10 }]}>
          {[7, 120].map((count) => (
            <View key={count} style={{ width: 36, height: 20 }}>
              <CountBadge count={count} size={20} color={Colors.dangerRed} />
            </View>
          ))}
          <ForwardChevron />
          <HeartRedSVGIcon />
          <HeartGreySVGIcon />
          <DeliveryCheckedSVGIcon />
          <DeliveryUncheckedSVGIcon />
        </View>
      </Sample>
      <Sample name="RatingStars, StarRating">
        <Stars />
      </Sample>
      <Sample name="FailureNote">
        <FailureNote onRetry={() => {}} />
      </Sample>
      <Sample name="Strip">
        <Strip
          title="products"
          items={['One', 'Two', 'Three', 'Four', 'Five', 'Six']}
          drawnAtOnce={6}
          renderItem={(item) => <T key={item} title={item} isPlain textStyle={{ padding: 20 }} />}
          onViewAll={() => {}}
        />
      </Sample>
      <Sample name="ViewPagerIndicator">
        <View style={{ height: 90, backgroundColor: Colors.lightGrey }}>
          <ViewPagerIndicator count={4} currentImageIndex={1} />
        </View>
      </Sample>
      <Sample name="IndicatorPoint: done, to come">
        <IndicatorPoint indicatorText="indicator1" intlType="statuses" indicatorDate="2025-01-05T13:07:00Z" />
        <IndicatorPoint final indicatorText="indicator2" intlType="statuses" />
      </Sample>
      <Sample name="AccordionListItem, TextAccordion, VarkooAccordion">
        <Accordions />
      </Sample>
    </>
  );
}
