import { useState } from 'react';
import { View } from 'react-native';
import { FormProvider } from 'react-hook-form';
import { DropDownModalButton } from '#/components/drop-down-modal-button';
import { UDropDownPicker } from '#/components/drop-down-picker';
import { FooterButton } from '#/components/footer-button';
import { FormErrorMessage } from '#/components/form-error-message';
import { FormInput } from '#/components/form-input';
import { FormModalPicker } from '#/components/form-modal-picker';
import { FormPicker } from '#/components/form-picker';
import { FormTextArea } from '#/components/form-text-area';
import { UInput } from '#/components/input';
import { OTP } from '#/components/otp';
import { SearchBar } from '#/components/search-bar';
import { SearchEntry } from '#/components/search-entry';
import { SegmentedTab } from '#/components/segmented-tab';
import { SortByItem } from '#/components/sort-by-item';
import { SwitchUI } from '#/components/switch';
import { T } from '#/components/text';
import { mobileNumberSchemas } from '#/core/validation/schemas';
import { useForm } from '#/core/validation/use-form';
import { i18n } from '#/i18n/i18n';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Sample } from './sample';

function Inputs() {
  const [text, setText] = useState('');
  const field = { value: text, onChangeText: setText };
  return (
    <View style={{ gap: 12 }}>
      <UInput placeholder="search_purchases" {...field} />
      <UInput
        label="amount"
        placeholder="enter_amount"
        intlType="wallet"
        rightIcon={<T title="KWD" isPlain />}
      />
      <UInput
        label="first_name"
        placeholder="first_name"
        touched={false}
        errorMessage="first_name_required"
      />
      <UInput
        label="mobile_number"
        placeholder="mobile_number"
        defaultValue="5512"
        touched
        errorMessage={{ text: 'mobile_number_size', value: 8 }}
      />
      <UInput label="email" placeholder="email" value="noor@example.com" disabled />
      <UInput placeholder="contact_us_input_placeholder" multiline numberOfLines={3} {...field} />
    </View>
  );
}

const schema = mobileNumberSchemas('KW').signupFormSchema;
const initialValues = { mobileNumber: '', password: '', loginField: '', biography: '' };

function Form() {
  const [sent, setSent] = useState('');
  const form = useForm({ schema, initialValues });
  const dialCode = <T title="KW +965" isPlain />;
  return (
    <FormProvider {...form}>
      <FormInput fieldName="loginField" placeholder="mobile_number_email" countryCodeIcon={dialCode} />
      <FormInput fieldName="mobileNumber" placeholder="mobile_number" maxLength={8} leftIcon={dialCode} />
      <FormInput fieldName="password" placeholder="create_password" autoComplete="new-password" />
      <FormTextArea
        fieldName="biography"
        label="biography"
        placeholder="biography_placeholder"
        maxLength={100}
        multiline
        numberOfLines={3}
      />
      <FormErrorMessage errorMessage="login_failed" />
      <View style={{ height: 120 }}>
        <FooterButton
          title="submit"
          disabled={!form.formState.isValid}
          onPress={() => void form.handleSubmit((values) => setSent(JSON.stringify(values)))()}
        />
      </View>
      <T title={sent} isPlain />
    </FormProvider>
  );
}

function Code() {
  const [code, setCode] = useState('12');
  const [submitted, setSubmitted] = useState('');
  return (
    <>
      <OTP otpSubmit={setSubmitted} />
      <T title={submitted} isPlain />
      <OTP pinCount={4} code={code} onCodeChanged={setCode} />
    </>
  );
}

function Controls() {
  const [tab, setTab] = useState(0);
  const [checked, setChecked] = useState('price_high_to_low');
  return (
    <>
      <SegmentedTab
        titles={['items', 'reviews', 'about']}
        intlType="profile"
        selectedIndex={tab}
        onTabPress={setTab}
      />
      {['price_high_to_low', 'price_low_to_high', '2024'].map((title) => (
        <SortByItem
          key={title}
          title={title}
          intlType="filter"
          isChecked={title === checked}
          onPress={() => setChecked(title === checked ? '' : title)}
        />
      ))}
      <View style={Mixins.rowBetween}>
        <T title="push_notification" />
        <SwitchUI aria-label="push_notification" />
      </View>
    </>
  );
}

const genders = ['male', 'female', 'prefer_not_to_say'].map((value) => ({ label: i18n.t(value), value }));
const topics = Array.from({ length: 30 }, (_, index) => ({ label: `Topic ${index + 1}`, value: index }));

function Pickers() {
  const form = useForm({ schema: undefined, initialValues: { gender: 'female' } });
  const [opened, setOpened] = useState('');
  const [topic, setTopic] = useState<number | null>(null);
  const opens = (name: string) => ({
    open: opened === name,
    setOpen: (open: boolean) => setOpened(open ? name : ''),
  });
  return (
    <FormProvider {...form}>
      <UDropDownPicker
        placeholder="select_topic"
        items={topics}
        value={topic}
        setValue={setTopic}
        {...opens('topic')}
      />
      <FormPicker
        fieldName="gender"
        placeholder="gender"
        showInputLabel
        errorMessage="error"
        items={genders}
        {...opens('gender')}
      />
    </FormProvider>
  );
}

export default function InputsSection() {
  return (
    <>
      <Sample name="Input: plain, with label, untouched, refused, disabled, of several lines">
        <Inputs />
      </Sample>
      <Sample name="FormInput, FormTextArea, FormErrorMessage, FooterButton">
        <Form />
      </Sample>
      <Sample name="DropDownPicker, FormPicker">
        <Pickers />
      </Sample>
      <Sample name="FormModalPicker: open, chosen; DropDownModalButton">
        <FormModalPicker title="select_country" />
        <FormModalPicker title="select_country" selectedValue="Kuwait" />
        <DropDownModalButton title="select" />
      </Sample>
      <Sample name="SearchEntry; SearchBar: with microphone, text only, disabled">
        <SearchEntry onPress={() => {}} />
        <SearchBar />
        <SearchBar textOnly placeholder="search_brand" />
        <SearchBar disabled searchBarStyle={{ backgroundColor: Colors.lightGrey }} />
      </Sample>
      <Sample name="OTP: submits by itself; code kept by its screen">
        <Code />
      </Sample>
      <Sample name="SegmentedTab, SortByItem, Switch">
        <Controls />
      </Sample>
    </>
  );
}
