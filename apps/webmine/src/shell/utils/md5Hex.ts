export { md5 as md5Hex } from '@teaching/ciphers'
