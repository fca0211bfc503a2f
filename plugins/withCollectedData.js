const FUNCTION = ['AppFunctionality'];
const HABITS = ['AppFunctionality', 'Analytics', 'ProductPersonalization'];

/** What the servers get to know of people, and what for, in the words of Apple's privacy manifest. */
const collected = {
  Name: FUNCTION,
  EmailAddress: FUNCTION,
  PhoneNumber: FUNCTION,
  PhysicalAddress: FUNCTION,
  // A stall's WeChat and QQ numbers.
  OtherUserContactInfo: FUNCTION,
  PaymentInfo: FUNCTION,
  PurchaseHistory: FUNCTION,
  PhotosorVideos: FUNCTION,
  // Messages, posts and reasons for returns.
  OtherUserContent: FUNCTION,
  CustomerSupport: FUNCTION,
  SearchHistory: HABITS,
  ProductInteraction: HABITS,
  UserID: FUNCTION,
  DeviceID: ['AppFunctionality', 'Analytics'],
  OtherDiagnosticData: FUNCTION,
  // Identity cards and business licences.
  OtherDataTypes: FUNCTION,
};

const NSPrivacyCollectedDataTypes = Object.entries(collected).map(([type, purposes]) => ({
  NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
  NSPrivacyCollectedDataTypeLinked: true,
  NSPrivacyCollectedDataTypeTracking: false,
  NSPrivacyCollectedDataTypePurposes: purposes.map((purpose) => `NSPrivacyCollectedDataTypePurpose${purpose}`),
}));

module.exports = ({ ios, ...config }) => ({
  ...config,
  ios: { ...ios, privacyManifests: { ...ios.privacyManifests, NSPrivacyCollectedDataTypes } },
});
