export { default as TextLink, type LinkProps as TextLinkProps } from '@mui/material/Link';
