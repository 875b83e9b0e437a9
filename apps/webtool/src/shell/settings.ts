/** The settings of the build. A missing one switches its feature off. */
export const settings = {
  /** Origin of the lesson-preparation service. */
  lessonService: import.meta.env.VITE_LESSON_SERVICE ?? '',
  /** Origin of the exercise service, which keeps questions, baskets and homework. */
  exerciseService: import.meta.env.VITE_EXERCISE_SERVICE ?? '',
  /** Opens vouchers and enciphered parameters; 16 characters. */
  credentialKey: import.meta.env.VITE_CREDENTIAL_KEY ?? '',
  /** Address of the object storage; empty where region and bucket give it. */
  storageEndpoint: import.meta.env.VITE_STORAGE_ENDPOINT ?? '',
  /** Pages that a lesson plan frames. */
  formulaPage: import.meta.env.VITE_FORMULA_PAGE ?? '',
  fileViewerPage: import.meta.env.VITE_FILE_VIEWER_PAGE ?? '',
  mindMapPage: import.meta.env.VITE_MIND_MAP_PAGE ?? '',
  /** Uploads of further files, pictures of formulas and the search for people, for the lesson-plan editor. */
  editorServices: import.meta.env.VITE_EDITOR_SERVICES ?? '',
  /** The store of pictures that no build contains. */
  staticFiles: import.meta.env.VITE_STATIC_FILES_URL ?? '',
  /** Origin of the pictures in questions of the bank. */
  questionPictures: import.meta.env.VITE_QUESTION_PICTURES ?? '',
  /** Script that lets the phone's own app take over a share link, and the digest it must have when its provider names one. */
  deepLinkScript: import.meta.env.VITE_DEEP_LINK_SCRIPT ?? '',
  deepLinkDigest: import.meta.env.VITE_DEEP_LINK_DIGEST ?? '',
  /** Script of the drawing boards' own editor. */
  boardScript: import.meta.env.VITE_BOARD_SCRIPT ?? '',
  /** Address of the simulation site, up to the number of a simulation. */
  simulationSite: import.meta.env.VITE_SIMULATION_SITE ?? '',
  /** Where the files of the 3D models lie. */
  modelFiles: import.meta.env.VITE_MODEL_FILES ?? '',
  /** Title of the series from which the thematic videos come. */
  videoSeries: import.meta.env.VITE_VIDEO_SERIES ?? '',
  videoAccessToken: import.meta.env.VITE_VIDEO_ACCESS_TOKEN ?? '',
  /** "test" shows what is still being tried: the import of Word documents and the AI writing panel. */
  editorModel: import.meta.env.VITE_EDITOR_MODEL === 'test' ? 'test' : 'standard',
  /** The socket of the chat service that the AI writing panel asks. Its secret comes with the page, which signs by itself. */
  chat: {
    service: import.meta.env.VITE_CHAT_SERVICE ?? '',
    appId: import.meta.env.VITE_CHAT_APP_ID ?? '',
    apiKey: import.meta.env.VITE_CHAT_API_KEY ?? '',
    apiSecret: import.meta.env.VITE_CHAT_API_SECRET ?? '',
  },
}
