/** The settings of the build. A missing one switches its feature off. */
export const settings = {
  /** Origin of the lesson-preparation service. */
  lessonService: import.meta.env.VITE_LESSON_SERVICE ?? '',
  /** Opens vouchers and enciphered parameters; 16 characters. */
  credentialKey: import.meta.env.VITE_CREDENTIAL_KEY ?? '',
  /** Address of the object storage; empty where region and bucket give it. */
  storageEndpoint: import.meta.env.VITE_STORAGE_ENDPOINT ?? '',
}
